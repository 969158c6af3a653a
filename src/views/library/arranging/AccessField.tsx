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

/** Whose the new folder or board will be. Only an admin can make one for the team. */
export function AccessField({ access, onChange }: AccessFieldProps) {
  if (!corvane.hasAdminBusinessAccess()) return null
  return <ChoiceField label="Access" name="access" options={options} value={access} onChange={onChange} />
}

export function getInitialAccess(isPersonal: boolean): OwnerKind {
  return corvane.hasAdminBusinessAccess() && !isPersonal ? OwnerKinds.team : OwnerKinds.personal
}
