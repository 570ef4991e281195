import type { ArtifactUsage } from '../artifacts/progress';
import { makeReviews } from '../artifacts/reviews';
import { makeSiteReports, makeSiteReportWork } from '../assignments/siteReports';
import { makeSubmissions } from '../assignments/submissions';
import { makeFeed } from '../buzz/makeFeed';
import type { Export } from '../reports/Export';
import { makeOtherPoints } from '../leaderboard/makeOtherPoints';
import type { ChatToken } from '../chat/chatTokens';
import { makeChatDatabase } from '../chat/makeChatDatabase';
import { makeChats } from '../chat/makeChats';
import type { PushDevices, SentPush } from '../chat/pushes';
import type { ClassicClass } from '../server/classicClass';
import { makeArtifacts } from './artifacts';
import { makeArtifactVisits } from './artifactVisits';
import { makeAssessmentGroups } from './assessmentGroups';
import { makeAttachments, type Upload } from './attachments';
import type { CareerStep } from './careerSteps';
import { makeBatches } from './catalogue/makeBatches';
import { makeCatalogue } from './catalogue/makeCatalogue';
import { makeProgress } from './catalogue/makeProgress';
import { makeCoachings } from './coachings';
import { makeCourseCollections } from './collections';
import { makeColleagues } from './colleagues';
import { makeContentCollections } from './contentCollections';
import { makeContests } from './contests';
import { makeDeliveryAlerts } from './deliveryAlerts';
import type { Conversion } from './conversions';
import type { ApprovalRequest } from './enrolments';
import { makeJourneyPlaces, makeJourneyRuns, makeJourneys } from './journeys';
import { makeLanguageLayers } from './languageLayers';
import { makeLearnerSkills } from './learnerSkills';
import type { ReporteeMapping } from './newReportees';
import { makeNotifications, type Deletion } from './notifications';
import { makeOrganisation } from './organisation';
import type { PendingSignIn } from './pendingSignIns';
import { makeAdvisoryScores, makeMetricActions, makePerformances, type Scorecard } from './performance';
import { makeQuizRecords } from './quizAttempts';
import { makeHeldRoleSkills } from './roleSkills';
import type { Session } from './sessions';
import { makeSignInCodes } from './signInCodes';
import type { SkillAttempt } from './skillAssessments';
import { makeSkills } from './skills';
import { makeEvaluations, type FeedbackSurvey } from './surveys';
import { makeTeams } from './teams';
import { makeTrainings } from './trainings';
import { makeUpdate } from './updates';
import type { Ticket } from './tickets';
import type { OwnCertificate } from './userCertificates';
import { makeUserDefinedFields } from './userDefinedFields';
import { makeUsers } from './users';
import { makeVideos } from './videos';
import type { Payment } from './wallet';

export type Records = ReturnType<typeof makeRecords>;

/** All that the sandbox knows, made anew at every reset. A new kind of record is one more line here. */
export const makeRecords = ({ modules, activities } = makeCatalogue()) => ({
  organisation: makeOrganisation(),
  /** The paths that have moved to the modular application, by db pointer. */
  modularApis: { acme: { allowedApis: ['api/module/{moduleId}/details'] } } as Record<
    string,
    { allowedApis: string[] }
  >,
  languageLayers: makeLanguageLayers(),
  users: [...makeUsers(), ...makeColleagues()],
  sessions: [] as Session[],
  pendingSignIns: [] as PendingSignIn[],
  tickets: [] as Ticket[],
  /** Where the short links lead. Their numbers count from 1. */
  linkTargets: [] as string[],
  /** The versions under review and in the stores, by an edition's link address and then by platform. */
  appData: { reviewIOSVersion: {}, appVersion: {} },
  userDefinedFields: makeUserDefinedFields(),
  skills: makeSkills(),
  /** Profile pictures that were sent in, by their number. */
  portraits: [] as Uint8Array[],
  ownCertificates: [] as OwnCertificate[],
  learnerSkills: makeLearnerSkills(),
  heldRoleSkills: makeHeldRoleSkills(),
  assessmentGroups: makeAssessmentGroups(),
  skillAttempts: [] as SkillAttempt[],
  careerSteps: [] as CareerStep[],
  modules,
  activities,
  ...makeProgress(activities),
  ...makeQuizRecords(),
  batches: makeBatches(),
  artifacts: makeArtifacts(),
  approvalRequests: [] as ApprovalRequest[],
  /** Their ids count from 1. */
  payments: [] as Payment[],
  otherPoints: makeOtherPoints(modules, activities),
  redemptions: [] as { userId: number; points: number }[],
  /** Who has been sent to the rewards store. */
  storeVisits: [] as { visitId: string; userId: number }[],
  /** The live sessions that an order has started, by module id. */
  runningSessions: new Map<number, { end(): void; classicClass?: ClassicClass }>(),
  isWhiteboardSilent: false,
  /** The classroom meetings that an order has started, by session id. */
  openMeetings: new Map<number, { isBrowserUnsupported: boolean }>(),
  notifications: makeNotifications(modules),
  deletions: [] as Deletion[],
  /** The percentages that the next deletion reports. Without any it is done at once. */
  deletionSteps: [] as number[],
  artifactVisits: makeArtifactVisits(),
  artifactUsages: [] as ArtifactUsage[],
  artifactReviews: makeReviews(),
  /** The newest first. */
  searches: [] as { userId: number; text: string }[],
  /** Who gets recommendations for skill gaps. */
  assessedUserIds: [] as number[],
  courseCollections: makeCourseCollections(),
  contentCollections: makeContentCollections(),
  journeys: makeJourneys(),
  journeyPlaces: makeJourneyPlaces(),
  journeyRuns: makeJourneyRuns(),
  ...makeTeams(),
  chatDatabase: makeChatDatabase(makeChats),
  chatTokens: [] as ChatToken[],
  /** All that went out, to whomever. */
  pushes: [] as SentPush[],
  pushDevices: new Map() as PushDevices,
  ...makeFeed(),
  evaluations: makeEvaluations(),
  /** The evaluations at a module's end that have been answered. */
  moduleFeedback: [] as { userId: number; evaluationId: number }[],
  feedbackSurveys: [] as FeedbackSurvey[],
  contests: makeContests(),
  coachings: makeCoachings(),
  reporteeMappings: [] as ReporteeMapping[],
  performances: makePerformances(),
  metricActions: makeMetricActions(),
  scorecards: [] as Scorecard[],
  advisoryScores: makeAdvisoryScores(),
  /** Their tokens count from 1. */
  exports: [] as Export[],
  deliveryAlerts: makeDeliveryAlerts(),
  videos: makeVideos(),
  siteReports: makeSiteReports(),
  submissions: [...makeSubmissions(), ...makeSiteReportWork()],
  trainings: makeTrainings(),
  attachments: makeAttachments(),
  lastAttachmentId: 100,
  uploads: [] as Upload[],
  uploadTokens: [] as { uploadToken: string; fileName: string; userId: number }[],
  conversions: [] as Conversion[],
  signInCodes: makeSignInCodes(),
  update: makeUpdate(),
});
