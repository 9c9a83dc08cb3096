/*
 * Puts a small account form through its whole course and then shows the fields one by one in their
 * states. createForm hands AccountFields the values and handlers; submitting leads to the handler
 * in Account, which answers half a second later through onSuccess or onReject and writes the
 * outcome under the form. In States the input fields share one text, so typing in one changes the
 * others as well.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { Place } from '../../core/actions'
import { colors } from '../../core/colors'
import { createForm, type FormOwnerProps, type FormProps } from '../../ui/fields/createForm'
import { rigid } from '../../ui/theme/rigid'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import {
  CheckboxField,
  EmailField,
  InputField,
  LocationField,
  PasswordField,
  TextButton,
  TitleField,
} from '../components'
import type { Group } from './group'

type Values = { name: string; email: string; password: string; isPrivate: boolean }

/**
 * The second argument of getField names the field that comes next: name leads to email and email
 * to password. Password is the last, so it has none and submits from the keyboard instead. That
 * handler is withheld while working is true, so the keyboard can't send the form a second time
 * before the answer has come.
 */
function AccountFields({
  isPrivate,
  validate,
  working,
  getField,
  createToggle,
  handleSubmit,
  handleReset,
}: FormProps<Values>) {
  return (
    <View style={styles.form}>
      <InputField {...getField('name', 'email')} validate={validate} label="Name" />
      <EmailField {...getField('email', 'password')} validate={validate} label="E-mail" />
      <PasswordField
        {...getField('password')}
        validate={validate}
        label="Password"
        returnKeyType="go"
        onSubmitEditing={working ? undefined : handleSubmit}
      />
      <CheckboxField
        label="Private"
        value={isPrivate}
        onChange={createToggle('isPrivate')}
        style={styles.check}
      />
      <TextButton
        variant="primary"
        fullWidth
        label="Send"
        loading={working}
        onPress={handleSubmit}
      />
      <TextButton variant="plain" fullWidth label="Start again" onPress={handleReset} />
    </View>
  )
}

/**
 * Each key of Values has a start value here, so no field begins undefined. The list of names
 * leaves out isPrivate, which is changed through createToggle and not through getField.
 */
const AccountForm = createForm<object, Values>(
  AccountFields,
  { name: '', email: '', password: '', isPrivate: false },
  ['name', 'email', 'password'],
)

/** Nobody may have the name "taken". */
function Account() {
  const [answer, setAnswer] = useState('')
  // Plays the part of a server. One of the two callbacks is called for each submission, after 500
  // ms: "taken" gives "Refused" and onReject, "Ada" gives "Welcome, Ada" and onSuccess. The
  // comparison is exact, so "Taken" is let through.
  const handleSubmit: FormOwnerProps<Values>['onSubmit'] = ({ name, onSuccess, onReject }) =>
    setTimeout(() => {
      // name was captured at submission, so editing the field during the wait doesn't change the
      // answer.
      setAnswer(name === 'taken' ? 'Refused' : `Welcome, ${name}`)
      if (name === 'taken') onReject()
      else onSuccess()
    }, 500)
  return (
    <>
      <AccountForm onSubmit={handleSubmit} />
      <Text style={font.bodyM}>{answer}</Text>
    </>
  )
}

function States() {
  // Has 50 characters, so the field limited to 130 starts with 80 to spare, while narrow fields
  // show how they treat text that doesn't fit.
  const [text, setText] = useState('Ein sehr langer Titel, der nicht in das Feld passt')
  const [title, setTitle] = useState<string | null>('Morning fog')
  // null means that no place is chosen. The last line of the group prints what the title and
  // location fields have reported, at first "Stored: Morning fog, nowhere".
  const [place, setPlace] = useState<Place | null>(null)
  // Spread first into each input field, so that the props after it add the one state being shown.
  const field = { value: text, onChange: setText }
  return (
    <View style={styles.form}>
      <InputField {...field} label="Название коллекции" showCancel />
      <InputField {...field} label="With a hint" hint="Others will see it" />
      <InputField {...field} label="Counted" optional maxLength={130} />
      <InputField {...field} label="Disabled" disabled />
      <InputField
        {...field}
        label="Wrong"
        error="Bitte prüfe deine Angaben und versuche es noch einmal"
      />
      <InputField
        {...field}
        name="nickname"
        label="Nickname"
        errors={{ nickname: ['is too long', 'Nickname is taken'] }}
      />
      <InputField {...field} label="With an icon" icon="search" />
      <InputField {...field} label="Underlined" underlined />
      <InputField {...field} label="Several lines" multiline />
      <View style={styles.dark}>
        <InputField
          {...field}
          label="Dark"
          darkMode
          showCancel
          inputStyle={{ color: colors.white }}
        />
      </View>
      <TitleField id="1" title={title} changeTitle={setTitle} placeholder="Add Title" />
      <LocationField location={place} changeLocation={setPlace} />
      <Text style={font.bodyM}>{`Stored: ${title}, ${place?.name ?? 'nowhere'}`}</Text>
    </View>
  )
}

export const forms: readonly Group[] = [
  { name: 'A form', Group: Account },
  { name: 'Fields', Group: States },
]

/**
 * In check the margin stands after the spread of rigid, so it wins over any vertical margin set
 * there.
 */
const styles = StyleSheet.create({
  form: { maxWidth: 390, padding: 2 * units.spacing, backgroundColor: colors.white },
  check: { ...rigid, marginVertical: 2 * units.spacing },
  dark: { backgroundColor: colors.blacker, padding: units.spacing },
})
