export { AuthProviderSuggestionPage as default } from '../core/auth/AuthProviderSuggestionPage'
