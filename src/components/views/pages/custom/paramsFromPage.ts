import { isObject } from '@/core/base/json';
import type { RouteName } from '@/core/tables/routeNames';
import type { RouteParams } from '@/core/tables/routeParams';
import { BuzzPost } from '@/models/buzz/BuzzPost';
import { Journey } from '@/models/journey/Journey';
import { LearnerModule } from '@/models/module/LearnerModule';
import type { MainRouteName } from '@/navigation/routes/MainRoute';

type Params = Record<string, unknown>;

/** The parameters of one type that a screen can't do without. */
type Needed<P, Type> = {
  [Key in keyof P as undefined extends P[Key] ? never : P[Key] extends Type ? Key : never]: keyof P[Key];
};
type NeedsFunction<P> = keyof Needed<P, (...args: never) => unknown> extends never ? false : true;

/**
 * The records that screens can't do without, each with the field that it is known by. Null stands for a screen that
 * no page can open. The compiler asks for every such route, and for null where only the app has what it takes.
 */
const RECORDS: {
  [
    Name in MainRouteName as keyof Needed<RouteParams[Name], object> extends never ? never : Name
  ]: NeedsFunction<RouteParams[Name]> extends true ? null : Needed<RouteParams[Name], object> | null;
} = {
  ActivitiesView: { selectedModule: 'moduleId' },
  ArtifactView: { artifact: 'moduleId' },
  AssessmentEvaluationTabView: { assessment: 'assessmentId' },
  AssignmentFeedbackView: { feedbackAttachments: 'length' },
  AttachmentView: { attachmentDetails: 'attachments' },
  BuzzView: { buzzDetails: 'buzzPostId' },
  // Its web page asks for the user's token.
  CareerAdvancementWebView: null,
  // The server moves nobody whose present batch it isn't told.
  ChangeBatchView: { moduleData: 'batchInfo' },
  ChatWindow: { conversation: 'itemId' },
  ClassroomCompletionView: { batch: 'batchId' },
  ClassroomModuleView: { selectedModule: 'moduleId' },
  CoachingCreationView: { reporteeItem: 'userId' },
  CoachingDetailsView: { coachingData: 'coachingId' },
  CoachingHistoryDetailedView: { coachingData: 'coachingId' },
  // By its type it needs an approval or none.
  EnrollReporteesToModule: { moduleData: 'moduleType' },
  JourneyDetailsView: { journey: 'journeyId' },
  JourneyScorecardWebView: { journeyData: 'journeyId' },
  LXPOnboardingAvatarSelection: { selectedSkillIds: 'length' },
  LiveModuleView: { selectedModule: 'moduleId' },
  MOOCModuleView: { selectedModule: 'moduleId' },
  MetricsView: { reporteeItem: 'userId' },
  ModuleDetailsView: { moduleData: 'moduleId' },
  MyProfileInfoWebView: { profileData: 'userName' },
  // Its opening concludes a training on the server, for which the people there need a code.
  OJT_MENTOR_COMPLETED_VIEW: null,
  OJT_OTP_VIEW: { ojt: 'id' },
  OJT_VERIFICATION_SUCCESS_VIEW: null,
  OJT_WEB_VIEW: { ojt: 'id' },
  RevampActivityView: { activity: 'activityId' },
  SelfEnrolableJourneyElements: { journey: 'item' },
  SkillJourneyFullscreenView: { skill: 'skillId' },
  ViewOrAddSelectedModulesView: { modules: 'length' },
  moduleSelectionScreen: null,
};

/** What a page hands to a screen, made whole. Nothing where the screen would have no record to show. */
export function paramsFromPage(route: RouteName, given: Params): Params | undefined {
  const records = (RECORDS as Partial<Record<RouteName, Record<string, string> | null>>)[route];
  if (records === null) return undefined;
  const params = { ...given };
  for (const [name, key] of Object.entries(records ?? {})) {
    // Some pages give the id by itself, and what else they know beside it.
    const record = (given[name] || given) as Params;
    if ((record[key] ?? '') === '') return undefined;
    params[name] = record;
  }
  return asOpenersGive(route, params);
}

/** Some screens count on records of a class, or on all that a list knows. */
function asOpenersGive(route: RouteName, params: Params): Params {
  switch (route) {
    case 'JourneyDetailsView': {
      // In which order its steps open is the server's business.
      const { journeyId, journeyType, journeyName } = params.journey as Params;
      const journey = new Journey({ journeyId, journeyType } as object);
      return { headerTitle: journeyName, ...params, journey };
    }
    // These two do without what only the app can give.
    case 'ActivityThemesView':
      return { ...params, nextActivity: undefined };
    case 'BuzzView':
      return { ...params, knownPost: undefined };
    case 'ChangeBatchView':
      return { moduleData: new LearnerModule(params.moduleData as object) };
    case 'CreateBuzzView': {
      const { buzzPostId, buzzPost } = isObject(params.editBuzzPreReq) ? params.editBuzzPreReq : {};
      const draft = isObject(buzzPost)
        ? { buzzPostId, buzzPost: new BuzzPost({ buzzPostId, ...buzzPost } as object) }
        : undefined;
      return { ...params, editBuzzPreReq: draft };
    }
    case 'ModuleDetailsView':
      // Else an incomplete record would offer to enrol whoever is enrolled.
      return { ...params, mustLoad: true };
    case 'MySkillAddListView':
      // The learner picks them.
      return { ...params, selectedSkills: undefined };
    default:
      return params;
  }
}
