import type { DateValue } from '@/core/base/dates';
import { type JsonObject, objectsIn, parseObject } from '@/core/base/json';

import { BatchParticipant, type BatchParticipantJson } from './BatchParticipant';
import { IltBatchSession, type IltBatchSessionJson } from './IltBatchSession';
import { FilterEnrolledStatus, ParticipantAttendanceStatus } from '@/models/codes/batchCodes';
import { ModuleStates } from '@/models/codes/moduleStates';
import { LazyRecord } from '@/models/module/LazyRecord';
import type { Sent } from '@/models/module/ModuleJson';
import { toDate } from '@/models/module/toDate';

export type BatchJson = Sent<{
  batchId: number;
  moduleId: number;
  batchName: string;
  batchStartDate: string | DateValue;
  batchEndDate: string | DateValue;
  batchMetaData: string;
  batchStatus: number;
  availableEnrollmentMode: number;
  batchParticipants: BatchParticipantJson[];
  batchInstructors: BatchParticipantJson[];
  attachments: JsonObject[];
  iltBatchSessions: IltBatchSessionJson[];
}>;

/** `batchMetaData` with nothing in it. The server spells two of the names in lower case. */
const DEFAULT_META = {
  venue: '',
  capacity: 0,
  waitlistCapacity: 0,
  allowWaitList: false,
  allowedEnrollmentType: 0,
  registrationClosingDate: '',
  costperlearner: 0,
  mincapacity: 1,
  isNominationBatch: false,
  isUnenrollRestricted: false,
};

/** One run of a classroom module, with its dates, venue, seats and sessions. */
export class Batch extends LazyRecord<BatchJson> {
  static readonly ParticipantAttendanceStatus = ParticipantAttendanceStatus;
  static readonly FilterEnrolledStatus = FilterEnrolledStatus;

  /** The time of its making, until the server has given it an id. */
  batchId = this.json.batchId || Date.now();
  isNew = !this.json.batchId;
  moduleId = this.json.moduleId || 0;
  batchName = this.json.batchName || '';
  batchMetaData = this.json.batchMetaData || '';
  /** One of `ModuleStates`. */
  batchStatus: number = this.json.batchStatus || ModuleStates.DRAFT;
  /** The `ParticipantMode` that a new learner would get; 0 when enrolment is closed. */
  availableEnrollmentMode = this.json.availableEnrollmentMode || 0;
  batchParticipants = objectsIn(this.json.batchParticipants).map((one) => new BatchParticipant(one));
  batchInstructors = objectsIn(this.json.batchInstructors).map((one) => new BatchParticipant(one));
  iltBatchSessions = objectsIn(this.json.iltBatchSessions).map((one) => new IltBatchSession(one));
  attachments = this.json.attachments || [];

  /** Empty while no date is set. */
  get batchStartDate(): DateValue | '' {
    return this.readOnce('start', () => toDate(this.json.batchStartDate) ?? '');
  }

  get batchEndDate(): DateValue | '' {
    return this.readOnce('end', () => toDate(this.json.batchEndDate) ?? '');
  }

  private get meta() {
    return this.readOnce('meta', () => ({ ...DEFAULT_META, ...parseObject(this.batchMetaData) }));
  }

  get venue() {
    return this.meta.venue;
  }

  /** 0 for no limit. */
  get capacity() {
    return this.meta.capacity;
  }

  get mincapacity() {
    return this.meta.mincapacity;
  }

  get allowWaitList() {
    return this.meta.allowWaitList;
  }

  /** 0 for no limit. */
  get waitlistCapacity() {
    return this.meta.waitlistCapacity;
  }

  /** 0: an enrolment is confirmed at once. 1: it waits until seats are allocated. */
  get allowedEnrollmentType() {
    return this.meta.allowedEnrollmentType;
  }

  get registrationClosingDate() {
    return this.meta.registrationClosingDate;
  }

  get costperlearner() {
    return this.meta.costperlearner;
  }

  get isNominationBatch() {
    return this.meta.isNominationBatch;
  }

  get isUnenrollRestricted() {
    return this.meta.isUnenrollRestricted;
  }

  setBatchId(id: number) {
    this.batchId = id;
    this.isNew = false;
  }

  isBatchIsNominationBatch() {
    return this.isNominationBatch;
  }

  isCompleted() {
    return this.batchStatus === ModuleStates.COMPLETED;
  }

  /** Those who are confirmed or waiting in this batch, be it their first or a further one. */
  getParticipantsInMode(mode: number) {
    return this.batchParticipants.filter((participant) => participant.modeIn(this.batchId) === mode);
  }

  /** The metadata to save. */
  getMetaInformationObject(): typeof DEFAULT_META {
    return {
      venue: this.venue,
      capacity: parseInt(String(this.capacity), 10),
      waitlistCapacity: this.waitlistCapacity,
      allowWaitList: this.allowWaitList,
      allowedEnrollmentType: this.allowedEnrollmentType,
      registrationClosingDate: this.registrationClosingDate,
      costperlearner: this.costperlearner,
      mincapacity: parseInt(String(this.mincapacity), 10),
      isNominationBatch: this.isNominationBatch,
      isUnenrollRestricted: this.isUnenrollRestricted,
    };
  }

  override toJSON() {
    const { batchStartDate, batchEndDate } = this;
    return { ...super.toJSON(), ...this.getMetaInformationObject(), batchStartDate, batchEndDate };
  }
}
