import { useServiceValue } from '../../../core/base/service-hooks'

/** Whether the rows of the drawer are being put in order. */
export const useLeftnavEditMode = () =>
  useServiceValue('mobileleftnav', 'onLeftnavEditModeChanged', (leftnav) => leftnav.isEditModeOn())
