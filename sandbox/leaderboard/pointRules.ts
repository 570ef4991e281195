/** What each event earns. Of the two percentages it is the share of a class that must have been attended. */
export const POINTS_TABLE = {
  onSelfPacedModuleCompleted: 10,
  onearlySelfPacedModuleCompletion: 5,
  onMoocModuleCompleted: 10,
  onDocumentActivityCompleted: 5,
  onVideoActivityCompleted: 5,
  onYouTubeActivityCompleted: 5,
  onWebLinkActivityCompleted: 5,
  onInteractiveActivityCompleted: 10,
  onFlashCardActivityCompleted: 10,
  onAssignmentActivityCompleted: 15,
  onQuizActivityPassCompleted: 20,
  onQuizActivityFailCompleted: 2,
  onAttendLiveClass: 10,
  liveClassParticipationPercentage: 80,
  replayParticipationPercentage: 60,
  onClassroomModuleCompletion: 10,
  externalClassroomModuleCompletion: 40,
  onArtifactArticleCompleted: 5,
  onArtifactVideoCompleted: 5,
  onArtifactPodcastCompleted: 5,
  onUserLogin: 0,
  onBuzzPostCreated: 0,
};

export type PointRule = keyof typeof POINTS_TABLE;

const rule = (category: string | number) => (eventName: string, description: string) => ({
  eventName,
  description,
  category,
});
const [online, classes, others] = [rule(1), rule(2), rule('Others')];

/** One of them has no points yet, and two earn none. */
export const POINT_DEFINITIONS = [
  others('onUserLogin', 'Sign in'),
  others('onBuzzPostCreated', 'Write a {term_buzz_1} post'),
  others('onArtifactArticleCompleted', 'Read an article to its end'),
  others('onArtifactVideoCompleted', 'Watch a video that was recommended to you'),
  others('onArtifactPodcastCompleted', 'Listen to a podcast'),
  others('onKudosReceived', 'Be thanked by a colleague'),
  classes('onAttendLiveClass', 'Attend a {term_live_module_1}'),
  classes('liveClassParticipationPercentage', 'Share of a {term_live_module_1} that you need to attend'),
  classes('replayParticipationPercentage', 'Share of a recording that you need to watch'),
  classes('onClassroomModuleCompletion', 'Attend a {term_classroom_module_1}'),
  classes('externalClassroomModuleCompletion', 'Attend a training outside the company'),
  online('onSelfPacedModuleCompleted', 'Complete one of your {term_module_n}'),
  online('onearlySelfPacedModuleCompletion', 'Complete it before it is due'),
  online('onMoocModuleCompleted', "Complete a partner's {term_module_1}"),
  online('onQuizActivityPassCompleted', 'Pass a quiz'),
  online('onQuizActivityFailCompleted', 'Take a quiz that you don’t pass'),
  online('onAssignmentActivityCompleted', 'Submit an assignment'),
  online('onInteractiveActivityCompleted', 'Complete interactive content'),
  online('onFlashCardActivityCompleted', 'Study a deck of flashcards'),
  online('onDocumentActivityCompleted', 'Read a document'),
  online('onVideoActivityCompleted', 'Watch a video'),
  online('onYouTubeActivityCompleted', 'Watch a YouTube video'),
  online('onWebLinkActivityCompleted', 'Open a web link'),
];
