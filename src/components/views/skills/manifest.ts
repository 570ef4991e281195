import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { Feature } from '@/navigation/slots';

import { ProgramListScreen } from './catalogue/ProgramListScreen';
import { ProgramListView } from './catalogue/ProgramListView';
import { SkillCardList } from './catalogue/SkillCardList';
import { SkillListScreen } from './catalogue/SkillListScreen';
import { SkillListView } from './catalogue/SkillListView';
import { SkillTab } from './catalogue/SkillTab';
import { SkillsByProgramList } from './catalogue/SkillsByProgramList';
import { ExploreSkillListView } from './explore/ExploreSkillListView';
import { SkillDetailedView } from './explore/SkillDetailedView';
import { MySkillsWidget } from './mySkills/MySkillsWidget';
import { SkillScreenView } from './screen/SkillScreenView';

const mySkills = () => MySkillsWidget;

export const skills: Feature = {
  routes: {
    SkillScreen: () => SkillScreenView,
    SkillExploreView: () => ExploreSkillListView,
    SkillDetailedView: () => SkillDetailedView,
  },
  homeTabs: {
    SkillTabItem: () => SkillTab,
  },
  fullScreenWidgets: {
    [MaxedSingleWidgetViewKeys.MY_SKILL_WIDGET]: mySkills,
    [MaxedSingleWidgetViewKeys.SKILLS]: () => SkillListScreen,
    [MaxedSingleWidgetViewKeys.PROGRAM]: () => ProgramListScreen,
  },
  pieces: {
    SkillListView: () => SkillListView,
    ProgramListView: () => ProgramListView,
    SkillCardList: () => SkillCardList,
    SkillsByProgramList: () => SkillsByProgramList,
  },
  widgets: { mySkills },
};
