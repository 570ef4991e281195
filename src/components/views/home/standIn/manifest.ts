import type { Feature } from '@/navigation/slots';

const plain = () => require('./standInPieces') as typeof import('./standInPieces');

/** A feature that fills one of these slots takes its line out; the last one deletes this folder. */
export const homeStandIns: Feature = {
  homeTabs: {
    SkillTabItem: () => plain().SkillsTab,
  },
  pieces: {
    SkillListView: () => plain().Skills,
    ProgramListView: () => plain().Programs,
    SkillCardList: () => plain().SkillGrid,
    SkillsByProgramList: () => plain().SkillGrid,
    ExploreModuleListing: () => plain().Artifacts,
    PendingStandaloneSurveyList: () => plain().Surveys,
    MyTeamsListView: () => plain().Teams,
  },
};
