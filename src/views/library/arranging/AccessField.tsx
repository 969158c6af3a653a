import { type OwnerKind, OwnerKinds } from '../../../model/library/feed-kinds'
import { FieldsetField } from '../../../ui/kit/form/Field'
import { FormGroup } from '../../../ui/kit/form/FormGroup'
import { Radio } from '../../../ui/kit/form/Radio'
import { MobileRadioGroup } from '../../../ui/mobile/menu/MobileRadioGroup'

interface AccessFieldProps {
  access: OwnerKind
  onChange: (access: OwnerKind) => void
}

/** Whose the new folder or board will be. Only an admin can make one for the team. */
export function AccessField({ access, onChange }: AccessFieldProps) {
  if (!corvane.hasAdminBusinessAccess()) return null
  return (
    <FormGroup>
      <FieldsetField label="Access">
        <MobileRadioGroup name="access" selectedValue={access} onChange={onChange}>
          <Radio value={OwnerKinds.team}>Team</Radio>
          <Radio value={OwnerKinds.personal}>Personal</Radio>
        </MobileRadioGroup>
      </FieldsetField>
    </FormGroup>
  )
}

export function getInitialAccess(isPersonal: boolean): OwnerKind {
  return corvane.hasAdminBusinessAccess() && !isPersonal ? OwnerKinds.team : OwnerKinds.personal
}
