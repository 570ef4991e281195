import type { Feature } from '@/navigation/slots';

const skillsWidget = () =>
  (require('./widgets/SkillsWidget') as typeof import('./widgets/SkillsWidget')).SkillsWidget;
const todoWidget = () =>
  (require('./widgets/MyTodoWidget') as typeof import('./widgets/MyTodoWidget')).MyTodoWidget;
const skillTab = () =>
  (require('./tabs/SkillListViewTemplate') as typeof import('./tabs/SkillListViewTemplate'))
    .SkillListViewTemplate;

export const home: Feature = {
  routes: {
    NotificationView: () =>
      (
        require('./notifications/NotificationListView') as typeof import('./notifications/NotificationListView')
      ).NotificationListView,
  },
  tabs: {
    HomeTabTrigger: () => (require('./HomeTabView') as typeof import('./HomeTabView')).HomeTabView,
  },
  homeTabs: {
    FreeSkillTabItem: skillTab,
    PaidSkillTabItem: skillTab,
    CompletedSkillTabItem: skillTab,
    ExplorerTabItem: () =>
      (require('./tabs/MyExplorerView') as typeof import('./tabs/MyExplorerView')).MyExplorerView,
    LiveModulesTabItem: () =>
      (require('./live/LiveModulesListView') as typeof import('./live/LiveModulesListView'))
        .LiveModulesListView,
  },
  pieces: {
    EnrolledReporteesModal: () =>
      (
        require('./popups/notifications/EnrolledReporteesModal') as typeof import('./popups/notifications/EnrolledReporteesModal')
      ).EnrolledReporteesModal,
    PreferredLanguagePicker: () =>
      (
        require('./popups/language/PreferredLanguagePicker') as typeof import('./popups/language/PreferredLanguagePicker')
      ).PreferredLanguagePicker,
  },
  widgets: {
    banner: () => (require('./banner/BannerWidget') as typeof import('./banner/BannerWidget')).BannerWidget,
    learningProgress: () =>
      (require('./progress/LearningProgressWidget') as typeof import('./progress/LearningProgressWidget'))
        .LearningProgressWidget,
    learningPartners: () =>
      (require('./partners/LearningPartnersWidget') as typeof import('./partners/LearningPartnersWidget'))
        .LearningPartnersWidget,
    hodalexLearning: () =>
      (require('./partners/CourseCollectionWidget') as typeof import('./partners/CourseCollectionWidget'))
        .CourseCollectionWidget,
    skills: skillsWidget,
    freeSkills: skillsWidget,
    paidSkills: skillsWidget,
    completedSkills: skillsWidget,
    todo: todoWidget,
    customtodo: todoWidget,
    continueLearning: () =>
      (require('./widgets/ContinueLearningWidget') as typeof import('./widgets/ContinueLearningWidget'))
        .ContinueLearningWidget,
    liveNow: () =>
      (require('./widgets/LiveNowWidget') as typeof import('./widgets/LiveNowWidget')).LiveNowWidget,
    myTeams: () =>
      (require('./widgets/MyTeamsWidget') as typeof import('./widgets/MyTeamsWidget')).MyTeamsWidget,
    program: () =>
      (require('./widgets/ProgramsWidget') as typeof import('./widgets/ProgramsWidget')).ProgramsWidget,
  },
};
