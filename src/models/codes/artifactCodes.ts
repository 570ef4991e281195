export const ArtifactType = { VIDEO: 'video', ARTICLE: 'article', PODCAST: 'podcast' } as const;

/** Where the learner opened an artifact. */
export const ArtifactViewSource = {
  SEARCH: 'search',
  RELATED: 'related',
  RECOMMENDED: 'recommendation',
  LINK: 'link',
  TRENDING: 'trending',
  IN_PROGRESS: 'inprogress',
  BUZZ: 'buzz',
  MOBILE_CHAT: 'mobilechat',
  JOURNEY: 'journey',
} as const;
