/** What differs between builds. A host page may set `tandroSettings` before the app starts; it wins over the build's own. */
export interface Settings {
  /** The cloud API, in place of `!{cloud}`. */
  cloudBase: string
  /** The website: its pages for signing in and joining a team, what it announces, and its copies of documents. */
  authBase: string
  /** Part of stored stream ids and of links, so it stays the same wherever the app really talks to. */
  webOrigin: string
  /** The ML cloud, in place of `!{cloud-ml}`. */
  mlBase: string
  /** The tools of those who teach the AI; empty, and then not offered, in builds for everybody else. */
  aiStaffBase: string
  /** Their own team. */
  aiStaffTeamId: string
  /** Authorises the few requests that run before anyone is signed in. */
  signInPassword: string
  /** What a sign-in asks the cloud for. */
  signInScope: string
  /** By which Google and Apple know the app when someone signs in with them. */
  googleWebClientId: string
  googleIosClientId: string
  appleClientId: string
  /** Behind the "@" of the addresses to which newsletters are sent. */
  newsletterDomain: string
  /** Where to book a meeting, by the name of the team's support contact; under "" with whoever has time. */
  meetingLinks: Record<string, string | undefined>
  /** Where crashes are reported; nothing is sent while it is empty. */
  crashReportAddress: string
  /** Lays out social posts in articles; not loaded while it is empty. */
  socialWidgetsScript: string
  /** Whose frames may tell their height. */
  postEmbedOrigin: string
  /** How the addresses begin of the players whose frames may stand in articles. */
  allowedFramePrefixes: string[]
  /** Plays a YouTube video by its id. */
  youTubePlayer: string
  /** What the app's own live events are called. */
  eventSeries: string
  /** Pictures whose address begins like this come in the size that is asked for. */
  resizingImageBase: string
  /** Serves copies of pictures in any size; without it they come from where they are. */
  imageService: string
  /** Gives the icon of a site by its `domain`; none is asked for while it is empty. */
  faviconService: string
  /** The partner service that gets what some accounts save, and where it is tried out; empty gets nothing. */
  redefBase: string
  redefStagingBase: string
  /** The public database of vulnerabilities. */
  vulnerabilityDatabase: string
  /** Where notes are, when Evernote doesn't tell the address of a new one. */
  evernoteWebsite: string
  /** The id of the article that explains mute filters; nothing leads to it while it is empty. */
  muteFilterTutorial: string
  /** Where medical articles are searched, for the cloud to make a source of. */
  embaseSearch: string
}

declare global {
  var tandroSettings: Partial<Settings> | undefined
}

// Vite replaces exactly the text `import.meta.env`.
const env = import.meta.env

export const settings: Settings = {
  cloudBase: env.VITE_CLOUD_BASE ?? '',
  authBase: env.VITE_WEB_BASE ?? '',
  webOrigin: env.VITE_WEB_ORIGIN ?? '',
  mlBase: env.VITE_ML_BASE ?? '',
  aiStaffBase: env.VITE_AI_STAFF_BASE ?? '',
  aiStaffTeamId: env.VITE_AI_STAFF_TEAM_ID ?? '',
  signInPassword: env.VITE_SIGN_IN_PASSWORD ?? '',
  signInScope: env.VITE_SIGN_IN_SCOPE ?? '',
  googleWebClientId: env.VITE_GOOGLE_WEB_CLIENT_ID ?? '',
  googleIosClientId: env.VITE_GOOGLE_IOS_CLIENT_ID ?? '',
  appleClientId: env.VITE_APPLE_CLIENT_ID ?? '',
  newsletterDomain: env.VITE_NEWSLETTER_DOMAIN ?? '',
  meetingLinks: {},
  crashReportAddress: env.VITE_CRASH_REPORT_ADDRESS ?? '',
  socialWidgetsScript: env.VITE_SOCIAL_WIDGETS_SCRIPT ?? '',
  postEmbedOrigin: env.VITE_POST_EMBED_ORIGIN ?? '',
  allowedFramePrefixes: [
    'https://www.youtube.com/embed/',
    'https://www.youtube-nocookie.com/embed/',
    'https://open.spotify.com/embed/',
    'https://www.dailymotion.com/embed/video/',
  ],
  youTubePlayer: 'https://www.youtube-nocookie.com/embed/',
  eventSeries: env.VITE_EVENT_SERIES ?? 'Live event',
  resizingImageBase: env.VITE_RESIZING_IMAGE_BASE ?? '',
  imageService: env.VITE_IMAGE_SERVICE ?? '',
  faviconService: env.VITE_FAVICON_SERVICE ?? '',
  redefBase: env.VITE_REDEF_BASE ?? '',
  redefStagingBase: env.VITE_REDEF_STAGING_BASE ?? '',
  vulnerabilityDatabase: env.VITE_VULNERABILITY_DATABASE ?? '',
  evernoteWebsite: env.VITE_EVERNOTE_WEBSITE ?? '',
  muteFilterTutorial: env.VITE_MUTE_FILTER_TUTORIAL ?? '',
  embaseSearch: env.VITE_EMBASE_SEARCH ?? '',
  ...globalThis.tandroSettings,
}
