import { DashboardWidgetKeys as Keys } from '@/core/tables/dashboardWidgetKeys';
import { texts } from '@/language/texts';

/** What a widget is called when the organisation hasn't named it. Empty for keys without a title. */
export function defaultWidgetTitle(key = ''): string {
  const { drawer, explore, journey, liveClass, module: modules, team, terms } = texts();
  const titles = new Map<string, string>([
    [Keys.SKILLS, terms.skillsFull],
    [Keys.FREE_SKILLS, terms.skillsFull],
    [Keys.PAID_SKILLS, terms.skillsFull],
    [Keys.COMPLETED_SKILLS, terms.skillsFull],
    [Keys.MY_SKILLS, texts().mySkills.title],
    [Keys.TODO, drawer.moduleTitle],
    [Keys.CUSTOM_TODO, drawer.moduleTitle],
    [Keys.CUSTOM_MODULES, drawer.moduleTitle],
    [Keys.RECOMMENDED_MODULES, explore.recommendedModulesText],
    [Keys.CONTINUE_LEARNING, modules.continueLearningModulesTitle],
    [Keys.MY_TEAMS, team.myTeamsTitle],
    [Keys.LIVE_NOW, liveClass.liveModuleTitle],
    [Keys.TRENDING_MODULES, modules.trendingModulesTitle],
    [Keys.PROGRAM, modules.myProgramTitle],
    [Keys.JOURNEY, journey.title],
    [Keys.LEARNING_PARTNERS, modules.learningPartnersTitle],
    [Keys.HODALEX_LEARNING, modules.hodalexLearningTitle],
    [Keys.COMPLETED_MODULES, drawer.completedModulesTitle],
    [Keys.LEARNING_PROGRESS, drawer.yourLearningDashboard],
    [Keys.MY_CERTIFICATES, modules.myCertificatesTitle],
    [Keys.CONTENT_COLLECTION, texts().contentCollection.title],
    [Keys.PEOPLE_EVALUATIONS, texts().peopleEvaluation.evaluationsAndSurveys],
    [Keys.COACHING, drawer.alert.importantUpdate],
    [Keys.MY_REPORTEES, texts().myReportees.title],
  ]);
  const kind = key.startsWith(Keys.CUSTOM_MODULES) ? Keys.CUSTOM_MODULES : key;
  return titles.get(kind) ?? '';
}
