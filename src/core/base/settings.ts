/**
 * All that differs between builds. A host page may set `tandroSettings` before the app starts, which overrides the
 * build.
 */
export interface Settings {
  /** The address of the cloud's API, which replaces `!{cloud}`. */
  cloudBase: string
  /** The website, for its pages for signing in and joining a team, its announcements, and its copies of documents. */
  authBase: string
  /** The origin of the website in stored stream ids and links. It does not depend on the server that the app uses. */
  webOrigin: string
  /** The address of the AI's API, which replaces `!{cloud-ml}`. */
  mlBase: string
  /** The tools of our AI trainers. Empty in the builds for all other users, who are not offered them. */
  aiStaffBase: string
  /** The id of the AI trainers' own team. */
  aiStaffTeamId: string
  /** Authorises the few requests that run before anyone is signed in. */
  signInPassword: string
  /** The OAuth scope of a sign-in. */
  signInScope: string
  /** The ids under which Google and Apple know the app when somebody signs in with them. */
  googleWebClientId: string
  googleIosClientId: string
  appleClientId: string
  /** The domain of the addresses to which newsletters are sent. */
  newsletterDomain: string
  /**
   * Pages for booking a meeting, by the name of the team's support contact. The one under "" is for all other teams.
   */
  meetingLinks: Record<string, string | undefined>
  /** Where crashes are reported; nothing is sent while it is empty. */
  crashReportAddress: string
  /** The script that renders social posts in articles. It is not loaded while this is empty. */
  socialWidgetsScript: string
  /** The only origin whose frames may report their height. */
  postEmbedOrigin: string
  /** Only players whose addresses begin with one of these may be embedded in articles. */
  allowedFramePrefixes: string[]
  /** The address of the YouTube player, to which the id of a video is added. */
  youTubePlayer: string
  /** The name of the app's own series of live events. */
  eventSeries: string
  /** Pictures whose address begins like this can be requested in any size. */
  resizingImageBase: string
  /** Serves copies of pictures in any size. Without it, they are loaded from their original addresses. */
  imageService: string
  /** Serves the icon of a website by its `domain`. Icons are not loaded while it is empty. */
  faviconService: string
  /**
   * The partner service that receives what some accounts save, and its test system. Nothing is sent while they are
   * empty.
   */
  redefBase: string
  redefStagingBase: string
  /** The public database of vulnerabilities. */
  vulnerabilityDatabase: string
  /** Opens when Evernote doesn't return the address of a new note. */
  evernoteWebsite: string
  /** The id of the article that explains mute filters. There is no link to it while it is empty. */
  muteFilterTutorial: string
  /** The search for medical articles, of which the cloud can make a source. */
  embaseSearch: string
}

declare global {
  var tandroSettings: Partial<Settings> | undefined
}

// Vite only replaces exactly this text: `import.meta.env`.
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
