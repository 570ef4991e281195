/*
 * Turns the server's record of one person in a batch into fields with defaults, and reads two JSON
 * texts in it on demand: `metaInfo` for enrolment and `participationLog` for attendance. Each text
 * is parsed through `readOnce`, and the public getters take their values from the result. `Batch`
 * asks `modeIn` for the person's mode when it filters its participants.
 */
import { parseObject } from '@/core/base/json';
import { ParticipantMode } from '@/models/codes/enrolmentTypes';
import { LazyRecord } from '@/models/module/LazyRecord';
import type { Sent } from '@/models/module/ModuleJson';

import { type BatchAudienceMeta, findAdditionalBatch } from './getBatchAudienceMeta';

export type BatchParticipantJson = Sent<{
  moduleId: number;
  batchId: number;
  participantId: number;
  participantName: string;
  emailId: string;
  userName: string;
  metaInfo: string;
  participationLog: string;
  totalCount: number;
  isCompleted: boolean;
  mappingType: number;
  preModuleCompletionCount: number;
  postModuleCompletionCount: number;
  materialCompletionCount: number;
}>;

interface ParticipationLog {
  attendance?: number;
  comments?: string;
}

/**
 * Stands in for a missing log, so `participationLog` holds valid JSON even then. An unreadable log
 * is covered by the defaults in the getters instead.
 */
const EMPTY_LOG = '{"attendance":0,"comments":""}';

/** A learner or an instructor of a batch. */
export class BatchParticipant extends LazyRecord<BatchParticipantJson> {
  moduleId = this.json.moduleId || 0;
  /** The user's id. */
  participantId = this.json.participantId || 0;
  participantName = this.json.participantName || '';
  emailId = this.json.emailId || '';
  userName = this.json.userName || '';
  /**
   * Not filled from the JSON; it starts empty.
   */
  enrolledDate = '';
  metaInfo = this.json.metaInfo || '';
  participationLog = this.json.participationLog || EMPTY_LOG;
  totalCount = this.json.totalCount || 0;
  isCompleted = this.json.isCompleted || false;
  mappingType = this.json.mappingType || 0;
  preModuleCompletionCount = this.json.preModuleCompletionCount || 0;
  postModuleCompletionCount = this.json.postModuleCompletionCount || 0;
  materialCompletionCount = this.json.materialCompletionCount || 0;

  /**
   * The key is fixed, unlike that of the post metadata in `BuzzPost`, so `metaInfo` should have
   * its final text before the first read.
   */
  private get meta() {
    return this.readOnce<BatchAudienceMeta>('meta', () => parseObject(this.metaInfo) ?? {});
  }

  private get log() {
    return this.readOnce<ParticipationLog>('log', () => parseObject(this.participationLog) ?? {});
  }

  /**
   * The id in the metadata wins; the one in the record serves only when the metadata has none.
   */
  get batchId() {
    return this.meta.batchId ?? this.json.batchId;
  }

  /**
   * A 0 is kept as a real value; the empty string means that no type is known.
   */
  get enrollmentType(): number | '' {
    return this.meta.enrollmentType ?? '';
  }

  get participantMode(): number | '' {
    return this.meta.participantMode ?? '';
  }

  get webhookResponse(): unknown {
    return this.meta.webhookResponse ?? '';
  }

  /** One of `Batch.ParticipantAttendanceStatus`. */
  get attendance() {
    return this.log.attendance ?? 0;
  }

  get comments() {
    return this.log.comments ?? '';
  }

  /**
   * Looks at the first batch only. For a further batch, compare the result of `modeIn`.
   */
  isConfirmed() {
    return this.participantMode === ParticipantMode.CONFIRMED;
  }

  /** Their `ParticipantMode` in a batch, which need not be their first. */
  modeIn(batchId: number) {
    // With 10 as the first batch and 11 in the additional list, `modeIn(11)` takes the mode of
    // that entry, and `modeIn(12)` is undefined.
    return batchId === this.batchId
      ? this.participantMode
      : findAdditionalBatch(this.meta, batchId)?.participantMode;
  }

  override toJSON() {
    // These are getters on the prototype, not fields of the instance, so they are added by name.
    const { batchId, enrollmentType, participantMode, webhookResponse, attendance, comments } = this;
    return {
      ...super.toJSON(),
      batchId,
      enrollmentType,
      participantMode,
      webhookResponse,
      attendance,
      comments,
    };
  }
}
