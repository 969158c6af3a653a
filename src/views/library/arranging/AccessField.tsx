import { type OwnerKind, OwnerKinds } from '../../../model/library/feed-kinds'
import { ChoiceField } from './ChoiceField'

interface AccessFieldProps {
  access: OwnerKind
  onChange: (access: OwnerKind) => void
}

const options = [
  { value: OwnerKinds.team, label: 'Team' },
  { value: OwnerKinds.personal, label: 'Personal' },
]

/** Whether a new folder or board is personal or the team's. Only admins can create one for the team. */
export function AccessField({ access, onChange }: AccessFieldProps) {
  if (!corvane.hasAdminBusinessAccess()) return null
  return <ChoiceField label="Access" name="access" options={options} value={access} onChange={onChange} />
}

export function getInitialAccess(isPersonal: boolean): OwnerKind {
  return corvane.hasAdminBusinessAccess() && !isPersonal ? OwnerKinds.team : OwnerKinds.personal
}
