import type { DateValue } from '@/core/base/dates';
import { type JsonObject, readObject } from '@/core/base/json';
import { ParticipantAttendanceStatus } from '@/models/codes/batchCodes';
import { JourneyCompletionStatus } from '@/models/codes/journeyStatus';
import { Module } from '@/models/module/Module';
import { toDate } from '@/models/module/toDate';

import type { JourneyModuleJson } from './JourneyJson';
import { statusLineOf } from './statusLineOf';

/** A module, or training at work, as one learner meets it inside a journey. */
export class JourneyModule extends Module<JourneyModuleJson> {
  static readonly ModuleStatus = JourneyCompletionStatus;

  override moduleId = this.json.id || 0;
  override moduleImageUrl = this.json.imageUrl || undefined;
  imageUrl = this.json.imageUrl;
  journeyModuleKey = this.json.journeyModuleKey || 0;
  sequenceNumber = this.json.sequenceNumber || 0;
  batchIdForClassroom = this.json.batchIdForClassroom || null;
  /** The learner has the module already. */
  isAssigned = this.json.isAssigned ?? false;
  isEnrolled = this.json.isEnrolled ?? false;
  learnerStatus: number = this.json.learnerStatus || JourneyCompletionStatus.NOT_STARTED;
  batchStatus = this.json.batchStatus || 1;
  participantBatchStatus: number = this.json.participantBatchStatus ?? ParticipantAttendanceStatus.ABSENT;
  isLiveAttended = this.json.isLiveAttended || false;
  moduleState = this.json.moduleState || 0;
  currUserCompletion = this.json.currUserCompletion || 0;
  startedOn = this.json.startedOn;
  completedOn = this.json.completedOn;
  /** Null says that the learner isn't enrolled; undefined, that the server didn't tell. */
  enrolledOn = this.json.enrolledOn;
  /** Days after the journey's publication. */
  launchDay = this.json.launchDay ?? undefined;
  learningItemType = this.json.learningItemType ?? undefined;

  get metaData(): JsonObject {
    return this.readOnce('metaData', () => readObject(this.json.metaData) ?? {});
  }
  set metaData(metaData) {
    this.keep('metaData', metaData);
  }

  get order() {
    return Number(this.metaData.order ?? this.json.order) || 0;
  }

  /** There when the module is held in batches. */
  get batchMeta() {
    return this.readOnce('batchMeta', () => readObject<{ isNominationBatch?: boolean }>(this.json.batchMeta));
  }

  get moduleStartDate(): DateValue | undefined {
    return this.readOnce('start', () => toDate(this.json.batchStartDate));
  }
  set moduleStartDate(date) {
    this.keep('start', date);
  }

  get moduleEndDate(): DateValue | undefined {
    return this.readOnce('end', () => toDate(this.json.batchEndDate));
  }
  set moduleEndDate(date) {
    this.keep('end', date);
  }

  get moduleCompletionDueDate() {
    return this.readOnce('due', () => toDate(this.json.dueDate));
  }

  getJourneyModuleStatusText(isStandardJourney = false, isDripJourney = false) {
    return statusLineOf(this, { isStandardJourney, isDripJourney });
  }
}
