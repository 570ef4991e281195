import { AppConfig } from '@/core/AppConfig';
import type { DateValue } from '@/core/base/dates';
import { type JsonObject, objectsIn } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';
import { JourneyStatus } from '@/models/codes/journeyStatus';

import { Journey } from './Journey';
import type { JourneyJson, JourneyModuleJson } from './JourneyJson';
import { JourneyModule } from './JourneyModule';

/**
 * Journeys that a learner plans with the manager's approval: which modules, in which months. The state of the
 * approval is `journey.status`, the chosen modules are `journey.journeyElements`.
 */
const { DRAFT, SUBMITTED, APPROVED, REJECTED, STARTED, COMPLETED, RESUBMITTED, REOPENED } = JourneyStatus;

const STATUS_TEXTS: Record<number, string> = {
  [DRAFT]: 'DRAFT',
  [SUBMITTED]: 'AWAITING APPROVAL',
  [APPROVED]: 'APPROVED',
  [REJECTED]: 'NOT APPROVED',
  [STARTED]: 'STARTED',
  [COMPLETED]: 'COMPLETED',
  [RESUBMITTED]: 'RESUBMITTED',
  [REOPENED]: 'REOPENED',
};

export const getStatusText = ({ status }: Journey) => STATUS_TEXTS[status] ?? '';

const isIn =
  (...states: number[]) =>
  ({ status }: Journey) =>
    states.includes(status);
export const canEditJourney = isIn(DRAFT, REOPENED, REJECTED);
export const isJourneySubmittedForApproval = isIn(SUBMITTED, RESUBMITTED);

/** What the learner wrote when submitting the journey once more. */
export const getLearnerMessageForResubmission = ({ managerComments }: Journey) =>
  managerComments.find(({ isLearner }) => isLearner)?.comments ?? '';

/** Adds a module at the end, or takes it away again unless the learner has it already. */
export function updateJourneyElements(journey: Journey, record: JourneyModuleJson) {
  const { journeyElements: elements } = journey;
  const known = elements.find(({ moduleId }) => moduleId === record.id);
  if (known?.isAssigned) return;
  journey.journeyElements = known
    ? elements.filter((element) => element !== known)
    : [...elements, new JourneyModule({ ...record, sequenceNumber: elements.length + 1 })];
}

const isWithin = (date: DateValue | undefined, month: DateValue) =>
  !!date?.isBetween(month.clone().startOf('month'), month.clone().endOf('month'));

export const getElementsForMonth = ({ journeyElements }: Journey, month: DateValue) =>
  journeyElements.filter(({ moduleStartDate }) => isWithin(moduleStartDate, month));

/** Counted from the month in which the learner wants to start. */
export function isModuleTargetMonthInsideJourney(journey: Journey, month: DateValue) {
  const start = journey.anticipatedStartDate.clone().startOf('month');
  return month.clone().minute(20).isBetween(start, start.clone().add(journey.durationMonth, 'months'));
}

/** A module without a batch is planned for a whole month. */
export function setTargetMonth(module: JourneyModule, month: DateValue) {
  module.moduleStartDate = month.clone().date(2);
  module.moduleEndDate = month.clone().endOf('month');
}

/** Also for leaving the choice open, with the id 0. */
export function setSelectedBatchId(module: JourneyModule, batchId: number) {
  module.metaData = { ...module.metaData, batchId };
}

export function removeMonthInfo(module: JourneyModule) {
  module.moduleStartDate = module.moduleEndDate = undefined;
  setSelectedBatchId(module, 0);
}

export const setModuleOrder = (module: JourneyModule, order: number) =>
  void (module.metaData = { ...module.metaData, order });

/** One journey with its elements. */
export async function fetchJourneyOperation({ journeyId }: { journeyId: number }) {
  const path = `api/myJourney/getJourney/${journeyId}/0?forSuperAdmin=false&isLearner=true`;
  return { journeyObject: inOrder(await ask<JourneyJson>(path)) };
}

/** The same out of the learner's whole list; an empty journey when it isn't there. */
export async function fetchJourneysDetailForLearner({ journeyId }: { journeyId: number }) {
  const journeys = objectsIn(await ask<JourneyJson[]>('api/myJourney/getJourneysDetailForLearner'));
  return { journeyObject: inOrder(journeys.find((each) => each.journeyId === journeyId) ?? {}) };
}

async function ask<Answer extends object>(path: string) {
  const answer = await requestJson<Answer | undefined>(AppConfig.getApiUrl(path));
  if (!answer) throw new RequestError('empty');
  return answer;
}

/** An element with the number 0 was taken out of the journey. */
function inOrder(record: JourneyJson) {
  const elements = objectsIn<JourneyModuleJson & JsonObject>(record.moduleCollection);
  const place = ({ orderNo }: JsonObject) => Number(orderNo);
  const moduleCollection = elements.filter(place).sort((a, b) => place(a) - place(b));
  return new Journey({ ...record, moduleCollection });
}
