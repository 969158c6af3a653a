export { AuthProviderSuggestionPage as default } from '../auth/AuthProviderSuggestionPage'
