import type { DashboardWidgetKey } from '@/core/tables/dashboardWidgetKeys';

const DASHBOARD_WIDGET_LOG_NAMES: Partial<Record<DashboardWidgetKey, string>> = {
  skills: 'My Skills Widget',
  freeSkills: 'My Free Skills Widget',
  paidSkills: 'My Paid Skills Widget',
  completedSkills: 'My Completed Skills Widget',
  todo: 'My To-Do Widget',
  customtodo: 'My Custom To-Do Widget',
  learningProgress: 'My Learning Progress Widget',
  recommended: 'My Recommendations Widget',
  trending: 'Trending Now Widget',
  completed: 'My Completed Modules Widget',
  myTeams: 'Social Teams Widget',
  liveNow: 'Live Now Widget',
  program: 'My Programs Widget',
  journey: 'Development Journey Widget',
  learningPartners: 'My Learning Partners Widget',
  hodalexLearning: 'Hodalex Learning Widget',
  banner: 'Banner',
  continueLearning: 'Continue Learning Widget',
  myCertificates: 'My Certificates Widget',
  coaching: 'Coaching Widget',
  standAloneSurvey: 'Standalone Survey Widget',
  peopleEvaluations: 'Survey and Evaluations Widget',
  customModulesCount: 'Custom Modules Widget',
  myReportees: 'My People Widget',
  mySkills: 'My Skills Modules Widget',
};

/** How a widget's loading time is tagged in the remote log. */
export function widgetLogInfo(key: string) {
  const logSender = DASHBOARD_WIDGET_LOG_NAMES[key as DashboardWidgetKey] ?? key;
  return { module: 'LANDING PAGE', logSender, logText: `${logSender} Loaded` };
}
