import type { Feature } from '@/navigation/slots';

import { HomeTabView } from './HomeTabView';
import { BannerWidget } from './banner/BannerWidget';
import { LiveModulesListView } from './live/LiveModulesListView';
import { NotificationListView } from './notifications/NotificationListView';
import { CourseCollectionWidget } from './partners/CourseCollectionWidget';
import { LearningPartnersWidget } from './partners/LearningPartnersWidget';
import { PreferredLanguagePicker } from './popups/language/PreferredLanguagePicker';
import { EnrolledReporteesModal } from './popups/notifications/EnrolledReporteesModal';
import { LearningProgressWidget } from './progress/LearningProgressWidget';
import { MyExplorerView } from './tabs/MyExplorerView';
import { SkillListViewTemplate } from './tabs/SkillListViewTemplate';
import { ContinueLearningWidget } from './widgets/ContinueLearningWidget';
import { LiveNowWidget } from './widgets/LiveNowWidget';
import { MyTeamsWidget } from './widgets/MyTeamsWidget';
import { MyTodoWidget } from './widgets/MyTodoWidget';
import { ProgramsWidget } from './widgets/ProgramsWidget';
import { SkillsWidget } from './widgets/SkillsWidget';

export const home: Feature = {
  routes: {
    NotificationView: () => NotificationListView,
  },
  tabs: {
    HomeTabTrigger: () => HomeTabView,
  },
  homeTabs: {
    FreeSkillTabItem: () => SkillListViewTemplate,
    PaidSkillTabItem: () => SkillListViewTemplate,
    CompletedSkillTabItem: () => SkillListViewTemplate,
    ExplorerTabItem: () => MyExplorerView,
    LiveModulesTabItem: () => LiveModulesListView,
  },
  pieces: {
    EnrolledReporteesModal: () => EnrolledReporteesModal,
    PreferredLanguagePicker: () => PreferredLanguagePicker,
  },
  widgets: {
    banner: () => BannerWidget,
    learningProgress: () => LearningProgressWidget,
    learningPartners: () => LearningPartnersWidget,
    hodalexLearning: () => CourseCollectionWidget,
    skills: () => SkillsWidget,
    freeSkills: () => SkillsWidget,
    paidSkills: () => SkillsWidget,
    completedSkills: () => SkillsWidget,
    todo: () => MyTodoWidget,
    customtodo: () => MyTodoWidget,
    continueLearning: () => ContinueLearningWidget,
    liveNow: () => LiveNowWidget,
    myTeams: () => MyTeamsWidget,
    program: () => ProgramsWidget,
  },
};
