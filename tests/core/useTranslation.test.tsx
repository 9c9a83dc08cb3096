import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import i18n, { useTranslation } from '../../app/core/texts/translation'

function CancelLabel() {
  const t = useTranslation()
  return <Text>{t('common.cancel')}</Text>
}

test('texts follow the language', async () => {
  render(<CancelLabel />)
  expect(screen.getByText('Cancel')).toBeTruthy()
  await act(() => i18n.changeLanguage('fr_fr'))
  expect(screen.getByText('Annuler')).toBeTruthy()
})
