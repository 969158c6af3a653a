import { useServiceValue } from '../../core/base/service-hooks'

/** Nothing while nobody is signed in. */
export const useUserId = () => useServiceValue('profile', 'onProfileChanged', () => corvane.getUserId())
