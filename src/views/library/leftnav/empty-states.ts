/**
 * Holds the texts and button actions for a drawer without a library, one set for visitors and one
 * for users with nothing added yet; both share the same invitation.
 */
const invitation = {
  title: 'Personalize your Tandro',
  text: 'Keep up with the topics, feeds, and trends that matter to you. All in one place.',
}

/** What the drawer shows in place of a library. */
export const leftnavEmptyStates = {
  loggedOut: {
    ...invitation,
    buttonLabel: 'Get started for free',
    // The drawer is closed first, then the signup flow starts.
    action() {
      corvane.service('mobileleftnav').close()
      corvane.service('auth').startFlow('signup')
    },
  },
  noContent: {
    ...invitation,
    buttonLabel: 'Add content',
    action() {
      corvane.service('mobileleftnav').close()
      void corvane.service('tabsManager').askOpenPage('discover')
    },
  },
}
