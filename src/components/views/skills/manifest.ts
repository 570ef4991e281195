import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

const mySkills = () =>
  (require('./mySkills/MySkillsWidget') as typeof import('./mySkills/MySkillsWidget')).MySkillsWidget;

export const skills: Feature = {
  routes: {
    SkillScreen: () =>
      (require('./screen/SkillScreenView') as typeof import('./screen/SkillScreenView')).SkillScreenView,
    SkillExploreView: () =>
      (require('./explore/ExploreSkillListView') as typeof import('./explore/ExploreSkillListView'))
        .ExploreSkillListView,
    SkillDetailedView: () =>
      (require('./explore/SkillDetailedView') as typeof import('./explore/SkillDetailedView'))
        .SkillDetailedView,
  },
  homeTabs: {
    SkillTabItem: () => (require('./catalogue/SkillTab') as typeof import('./catalogue/SkillTab')).SkillTab,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.MY_SKILL_WIDGET]: mySkills,
    [MaxedSingleWidgetViewKeys.SKILLS]: () =>
      (require('./catalogue/SkillListScreen') as typeof import('./catalogue/SkillListScreen'))
        .SkillListScreen,
    [MaxedSingleWidgetViewKeys.PROGRAM]: () =>
      (require('./catalogue/ProgramListScreen') as typeof import('./catalogue/ProgramListScreen'))
        .ProgramListScreen,
  },
  pieces: {
    SkillListView: () =>
      (require('./catalogue/SkillListView') as typeof import('./catalogue/SkillListView')).SkillListView,
    ProgramListView: () =>
      (require('./catalogue/ProgramListView') as typeof import('./catalogue/ProgramListView'))
        .ProgramListView,
    SkillCardList: () =>
      (require('./catalogue/SkillCardList') as typeof import('./catalogue/SkillCardList')).SkillCardList,
    SkillsByProgramList: () =>
      (require('./catalogue/SkillsByProgramList') as typeof import('./catalogue/SkillsByProgramList'))
        .SkillsByProgramList,
  },
  widgets: { mySkills },
};
