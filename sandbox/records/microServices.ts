/*
 * Gives each micro-service key a full address on the sandbox's own server, so that calls to
 * different services all arrive at one host and are told apart by their path. The table of
 * prefixes is joined to that host once, when the module loads.
 */
import { OWN_ADDRESS } from '../server/ownAddress';

/**
 * The path prefix of each micro-service, by its key in the sign-in answer. Two lack the closing "/": the
 * paths that the app appends to them bring their own.
 */
const prefixes = {
  approvalWorkflowAPIUrl: '/svc/approver-workflow/',
  adaptiveAssessmentsWebBaseUrl: '/svc/adaptive-assessment/',
  analyticsMicroServiceAPIUrl: '/svc/analytics/',
  analyticsDotNet5MicroServiceAPIUrl: '/svc/analytics-dot-net-5/',
  coachingMicroServiceAPIUrl: '/svc/coaching/',
  contestMicroServiceAPIUrl: '/svc/contest/',
  tovrinFunctionsAPIUrl: '/svc/functions/',
  evaluationMicroServiceAPIUrl: '/svc/evaluations/',
  faceControllerAPIUrl: '/svc/face-controller/',
  fileuploadMicroServiceAPIUrl: '/svc/file-upload/',
  frontlineenablementMicroServiceAPIUrl: '/svc/fle/',
  journeyServiceUrl: '/svc/content-collection/',
  lxpSelfServiceWebUrl: '/svc/lxp-self-service/',
  lxpSkillServiceAPIUrl: '/svc/lxp-skill-service/',
  metricsMicroServiceAPIUrl: '/svc/metrics/',
  modularMonolithApiUrl: '/svc/modular-monolith/',
  notificationsMicroServiceAPIUrl: '/svc/notification/',
  ojtMicroServiceApiUrl: '/svc/ojt',
  quizMicroServiceAPIUrl: '/svc/quiz/',
  searchServiceUrl: '/svc/search-service',
  skillLearningServiceAPIUrl: '/svc/skill-learning/',
  standardJourneyWebBaseUrl: '/svc/journey-web/',
  videoUploadMicroServiceAPIUrl: '/svc/video-upload/',
  liveMicroServiceAPIUrl: '/svc/live-service/',
  featureflagApiUrl: '/svc/feature-flag/',
  modularQuizMicroServiceAPIUrl: '/svc/quiz-revamp/',
};

/**
 * The two parts are joined as plain text, with no slash added or removed: `ojtMicroServiceApiUrl`
 * becomes OWN_ADDRESS followed by "/svc/ojt". Keys are typed as plain strings here, so the
 * compiler does not catch a misspelled one.
 */
export const microServiceAddresses = Object.fromEntries(
  Object.entries(prefixes).map(([key, prefix]) => [key, OWN_ADDRESS + prefix]),
);
