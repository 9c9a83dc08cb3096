import {
  type Action,
  getMe,
  ME_CHANGE,
  ME_FAIL,
  ME_SAVE,
  type ProfileEdits,
  undoMe,
} from '../core/actions'
import { nameField } from '../core/texts/text'
import { type Translate, useTranslation } from '../core/texts/translation'
import type { AppState } from '../state'
import { connect } from '../state/connect'
import { getFormError } from '../state/errors'
import { isEdited } from '../state/users/me'
import { createForm, type FormOwnerProps, type Submission } from '../ui/fields/createForm'
import { isEmail } from '../ui/fields/validity'
import { ProfileFields, type ProfileFormOwn } from './ProfileFields'

const Form = createForm<ProfileFormOwn, ProfileEdits>(ProfileFields, {}, ['first_name', 'email'])

/** Every save sends the whole profile, so these two count in all sections. */
const getProblems = ({ first_name, email }: ProfileEdits, t: Translate) => [
  ...(first_name ? [] : [nameField(t('fields.blank'), t('settings.fname'))]),
  ...(isEmail(email) ? [] : [nameField(t('fields.check_email'), t('common.email'))]),
]

type Props = Omit<ProfileFormOwn, 'problems'> &
  Required<Pick<FormOwnerProps<ProfileEdits>, 'fields' | 'onChange' | 'onSubmit'>> & {
    onRefuse: (error_messages: readonly string[]) => void
    onUndo: () => void
    onGet: () => void
  }

/** Whatever is typed lives in the own profile, where a save finds it. */
export function EditMeForm({ onRefuse, onUndo, onGet, ...props }: Props) {
  const problems = getProblems(props.fields, useTranslation())
  const handleReset = () => {
    onUndo()
    onGet()
  }
  return (
    <Form
      {...props}
      problems={problems}
      onInvalid={() => onRefuse(problems)}
      onReset={handleReset}
    />
  )
}

export default connect(
  (state: AppState) => ({
    fields: state.me.attributes,
    isEdited: isEdited(state.me),
    isUploading: state.me.uploading ?? false,
    errors: getFormError(state, 'me').errors,
  }),
  {
    onChange: ({ name: field, value }: { name: string; value: unknown }) =>
      ({ type: ME_CHANGE, field, value }) as Action<typeof ME_CHANGE>,
    onSubmit: ({ onSuccess, onReject }: Submission<ProfileEdits>) =>
      ({ type: ME_SAVE, onSuccess, onReject }) as const,
    onRefuse: (error_messages: readonly string[]) =>
      ({ type: ME_FAIL, payload: { error_messages }, isChange: true }) as const,
    onUndo: () => undoMe(),
    onGet: getMe,
  },
)(EditMeForm)
