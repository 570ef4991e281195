/*
 * Shapes journeys into the answers that the app receives. The basic answer joins a journey with
 * the learner's place in it and their progress; the one for an opened journey adds the items, and
 * a shorter one shows the sequence to those who may join. Adaptive journeys take their figures and
 * items from the learner's skills, others from their own steps. Some details travel as JSON inside
 * a text field, so a reader has to parse them a second time.
 */
import type { JourneyJson } from '@/models/journey/JourneyJson';

import { surveyUrl } from '../records/addresses';
import { Flows, JoinedBy, journeyNumbered, JourneyTypes, type Journey } from '../records/journeys';
import type { Records } from '../records/makeRecords';
import { userNamed, type User } from '../records/users';
import { adaptiveFigures, adaptiveItems } from './adaptiveJourney';
import { itemsOf, progressIn } from './journeyItems';

const APPROVED = 3;

/**
 * Undefined means that the learner has not joined, and several answers here rest on that.
 */
export const placeOf = ({ journeyPlaces }: Records, user: User, journeyId: number) =>
  journeyPlaces.find((place) => place.userId === user.userId && place.journeyId === journeyId);

const isAdaptive = ({ journeyType }: Journey) => journeyType === JourneyTypes.ADAPTIVE;

/** The learner's runs by launch day, and what the survey's provider reported: an empty text while it is open. */
function userMetaOf({ journeyRuns }: Records, user: User, { journeyId }: Journey, webhookResponse = '') {
  const runs = journeyRuns.filter((run) => run.userId === user.userId && run.journeyId === journeyId);
  // One entry for each launch day, in the order in which the days first occur: runs on days 0, 0
  // and 7 make two entries, the first with two evaluations.
  const days = [...new Set(runs.map(({ launchDay }) => launchDay))];
  return JSON.stringify({
    webhookResponse,
    evaluationRuns: days.map((launchDay) => ({
      launchDay,
      evaluations: runs
        .filter((run) => run.launchDay === launchDay)
        .map(({ evaluationId, evaluationRunId }) => ({ evaluationId, evaluationRunId })),
    })),
  });
}

/** A journey as the list of the learner's journeys sends it. */
export function journeyAnswer(records: Records, user: User, journey: Journey) {
  const { journeyId, journeyType, assignmentType, assignmentFlow, isPublished, surveyId } = journey;
  const place = placeOf(records, user, journeyId);
  // The adaptive figure is measured in hours over all the learner's skills and does not depend on
  // the journey, so two adaptive journeys show the same percentage. The other is the share of
  // items completed.
  const completedPercentage = isAdaptive(journey)
    ? adaptiveFigures(records, user).completedPercentage
    : progressIn(records, user, journey);
  // Whoever has not joined still gets an answer, with `JoinedBy.NOBODY` and null for the user
  // meta. The percentage is sent under two names, which have to stay equal.
  return {
    journeyId,
    journeyName: journey.journeyName,
    journeyDescription: journey.description,
    journeyType,
    status: APPROVED,
    durationDays: journey.durationDays,
    publishedOn: journey.publishedOn,
    moduleCount: journey.steps.length,
    enrollmentType: place?.enrollmentType ?? JoinedBy.NOBODY,
    completedPercentage,
    currentUserCompletion: completedPercentage,
    points: journey.points,
    journeyMetaData: JSON.stringify({
      assignmentType,
      assignmentFlow,
      isPublished,
      surveyId: surveyId ?? null,
      isCertificateAvailable: journey.isCertificateAvailable,
    }),
    journeyUserMeta: place ? userMetaOf(records, user, journey, place.webhookResponse) : null,
    scorecardId: journey.scorecardId,
    scorecardMetaData: journey.scorecardId ? JSON.stringify({ isMobileViewEnabled: true }) : '',
  } satisfies JourneyJson;
}

/** The same with its items, for whoever opens it, joined or not. */
export const learningItemsAnswer = (records: Records, user: User, journey: Journey) => ({
  ...journeyAnswer(records, user, journey),
  userSurveyUrl: journey.surveyId ? surveyUrl(journey.surveyId, user.userId) : '',
  ...(isAdaptive(journey)
    ? { ...adaptiveFigures(records, user), ...adaptiveItems(records, user, journey) }
    : { completedLearningHours: 0, targetLearningHours: 0, ...itemsOf(records, user, journey) }),
});

/** What a standard journey consists of, for those who think of joining it. */
export function sequenceAnswer(records: Records, user: User, journey: Journey) {
  const { learningItems, modules, artifacts, ojts } = itemsOf(records, user, journey);
  // A list of new objects, so sorting it leaves the one from `itemsOf` alone.
  const order = learningItems.map((item, index) => ({ ...item, index }));
  // They open by their days, and those of one day in their order.
  if (journey.assignmentFlow === Flows.DRIP) order.sort((a, b) => a.launchDay - b.launchDay);
  // Only what describes the journey is passed on; the learner's own progress is dropped from each
  // item. `orderNo` counts from 1 after the sorting: in a drip journey with launch days 7, 0 and
  // 7, the second step becomes number 1, the first number 2 and the third number 3.
  return {
    modules: modules.map(({ id, moduleType, name, imageUrl, skillName }) => ({
      id,
      moduleType,
      name,
      imageUrl,
      skillName,
    })),
    artifacts: artifacts.map(({ id, title, image_url, skills }) => ({
      id,
      title,
      image_url,
      skillName: skills[0],
    })),
    ojts: ojts.map(({ ojtId, ojtName, imageUrl, skillName }) => ({ ojtId, ojtName, imageUrl, skillName })),
    learningItems: order.map(({ id }, index) => ({ learningItemId: String(id), orderNo: index + 1 })),
  };
}

/**
 * Needs a certificate on offer, a place in the journey and every counted item done. Comparing with
 * exactly 100 works because 100 * n / n has no rounding error, and a journey with no countable
 * items has a progress of 0, so it is left out.
 */
export const certifiedJourneys = (records: Records, user: User) =>
  records.journeys.filter(
    (journey) =>
      journey.isCertificateAvailable &&
      placeOf(records, user, journey.journeyId) &&
      progressIn(records, user, journey) === 100,
  );

/** Under the web address, as the organisation sends it out. */
export const journeyPath = (journeyId: number) => `/web/#!/l/journey/${journeyId}`;

/** For a stop's `params`. */
export const journeyFor = (records: Records, id: number, userName = 'asha') =>
  journeyAnswer(records, userNamed(records.users, userName), journeyNumbered(records, id));
