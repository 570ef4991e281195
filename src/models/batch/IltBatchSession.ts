/*
 * Holds one session of a batch and the edits made to it in a form. Plain values are copied from
 * the JSON into fields with defaults, while the note and the state of the online meeting are read
 * from JSON texts inside the record. The setters change only this object; `toJSON` and
 * `getSessionMetaData` hand out the current note.
 */
import { type JsonObject, parseObject } from '@/core/base/json';
import { LazyRecord } from '@/models/module/LazyRecord';
import type { Sent } from '@/models/module/ModuleJson';

interface LiveProviderDetail {
  providerType?: number;
  providerMeetingId?: string;
  /** The JSON text of a `LiveProviderMeta`. */
  mappingMetaData?: string | null;
}

interface LiveProviderMeta extends JsonObject {
  sessionPresenterStartTime?: string | null;
}

export type IltBatchSessionJson = Sent<{
  moduleSessionRecordId: number;
  moduleId: number;
  batchId: number;
  sessionName: string;
  sessionStartDate: string;
  sessionEndDate: string;
  iltBatchSessionMeta: string;
  additionalNote: string;
  liveProviderDetail: LiveProviderDetail;
  isNew: boolean;
  joinUrl: string;
}>;

/**
 * The part of a text field's change event that the setters read.
 */
type EditEvent = { target: { value: string } };

/** One instructor-led session of a batch. */
export class IltBatchSession extends LazyRecord<IltBatchSessionJson> {
  /** The time of its making, until the server has given it an id. */
  moduleSessionRecordId = this.json.moduleSessionRecordId || Date.now();
  /**
   * Needs both a missing id and an explicit `isNew` of true. A session made from `{}` gets a time
   * as its id, yet isn't new.
   */
  isNew = !this.json.moduleSessionRecordId && this.json.isNew === true;
  moduleId = this.json.moduleId || 0;
  batchId = this.json.batchId || 0;
  sessionName = this.json.sessionName || '';
  sessionStartDate = this.json.sessionStartDate || '';
  sessionEndDate = this.json.sessionEndDate || '';
  iltBatchSessionMeta = this.json.iltBatchSessionMeta || '';
  liveProviderDetail: LiveProviderDetail = this.json.liveProviderDetail || {};
  joinUrl = this.json.joinUrl || '';

  get additionalNote() {
    return this.readOnce('note', () => {
      const meta = parseObject<{ additionalNote?: string }>(this.iltBatchSessionMeta);
      // `??` lets an empty note in the metadata win, so a cleared note stays cleared. The record's
      // own `additionalNote` counts only when the metadata has none.
      return meta?.additionalNote ?? (this.json.additionalNote || '');
    });
  }

  /** The metadata to save. */
  getSessionMetaData() {
    // Holds the note alone; other keys of `iltBatchSessionMeta` are not carried over.
    return { additionalNote: this.additionalNote };
  }

  getLiveProviderMeta() {
    return parseObject<LiveProviderMeta>(this.liveProviderDetail.mappingMetaData);
  }

  /** When the presenter started the online meeting. */
  getProviderDeliveredDate() {
    return this.getLiveProviderMeta()?.sessionPresenterStartTime;
  }

  isProviderMeetingDelivered() {
    // A missing detail, an unreadable text and a start time of null all end up as null here, which
    // means not delivered.
    return (this.getProviderDeliveredDate() ?? null) !== null;
  }

  setModuleSessionRecordId(id: number) {
    // Id and flag change together, so a session with a server id no longer counts as new.
    this.moduleSessionRecordId = id;
    this.isNew = false;
  }

  setName(_field: unknown, event: EditEvent) {
    this.sessionName = event.target.value;
  }

  setNote(_field: unknown, event: EditEvent) {
    // Stored under the key that the `additionalNote` getter reads, so the edit takes the place of
    // the parsed note. The text in `iltBatchSessionMeta` stays as it was.
    this.keep('note', event.target.value);
  }

  setStartDate(_field: unknown, date: string) {
    this.sessionStartDate = date;
  }

  setEndDate(_field: unknown, date: string) {
    this.sessionEndDate = date;
  }

  override toJSON() {
    return { ...super.toJSON(), additionalNote: this.additionalNote };
  }
}
