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
import { isBlank, isEmail } from '../ui/fields/validity'
import { ProfileFields, type ProfileFormOwn } from './ProfileFields'

const Form = createForm<ProfileFormOwn, ProfileEdits>(ProfileFields, {}, ['first_name'])

/** Every save sends the whole profile, so these two count in all sections. */
const getProblems = ({ first_name, email }: ProfileEdits, t: Translate) => [
  ...(isBlank(first_name) ? [nameField(t('fields.blank'), t('settings.fname'))] : []),
  ...(email === undefined || isEmail(email)
    ? []
    : [nameField(t('fields.check_email'), t('common.email'))]),
]

type Props = Omit<ProfileFormOwn, 'problems' | 'email'> &
  Required<Pick<FormOwnerProps<ProfileEdits>, 'fields' | 'onChange' | 'onSubmit'>> & {
    isEmailEdited: boolean
    onRefuse: (error_messages: readonly string[]) => void
    onUndo: () => void
    onGet: () => void
  }

/** What is typed is kept in the `me` slice, and a save sends it from there. */
export function EditMeForm({ fields, isEmailEdited, onRefuse, onUndo, onGet, ...props }: Props) {
  const { email, ...others } = fields
  // Whoever joined with a provider may have no address: only one that was entered here is checked.
  const checked = isEmailEdited ? fields : others
  const problems = getProblems(checked, useTranslation())
  const handleReset = () => {
    onUndo()
    onGet()
  }
  return (
    <Form
      {...props}
      email={email}
      fields={checked}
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
    isEmailEdited: 'email' in state.me.before,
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
