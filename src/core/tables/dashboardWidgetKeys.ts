/** The widgets of the home dashboard, as the organisation's configuration names them. */
export const DashboardWidgetKeys = {
  SKILLS: 'skills',
  FREE_SKILLS: 'freeSkills',
  PAID_SKILLS: 'paidSkills',
  COMPLETED_SKILLS: 'completedSkills',
  TODO: 'todo',
  CUSTOM_TODO: 'customtodo',
  LEARNING_PROGRESS: 'learningProgress',
  RECOMMENDED_MODULES: 'recommended',
  TRENDING_MODULES: 'trending',
  COMPLETED_MODULES: 'completed',
  MY_TEAMS: 'myTeams',
  LIVE_NOW: 'liveNow',
  PROGRAM: 'program',
  JOURNEY: 'journey',
  LEARNING_PARTNERS: 'learningPartners',
  HODALEX_LEARNING: 'hodalexLearning',
  BANNER: 'banner',
  CONTINUE_LEARNING: 'continueLearning',
  MY_CERTIFICATES: 'myCertificates',
  COACHING: 'coaching',
  STANDALONE_SURVEY: 'standAloneSurvey',
  PEOPLE_EVALUATIONS: 'peopleEvaluations',
  /** Every key that begins with this one is such a widget. */
  CUSTOM_MODULES: 'customModulesCount',
  MY_REPORTEES: 'myReportees',
  MY_SKILLS: 'mySkills',
  /** The space after the last widget. */
  LAST_EMPTY_WIDGET: 'lastEmptyWidget',
  CONTENT_COLLECTION: 'contentCollection',
} as const;

export type DashboardWidgetKey = (typeof DashboardWidgetKeys)[keyof typeof DashboardWidgetKeys];
