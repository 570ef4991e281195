import { Attachment, type AttachmentJson } from '@/components/views/media/attachment/Attachment';
import { objectsIn, readObject } from '@/core/base/json';
import type { AssignmentQuestionJson, GradeRecord } from '@/models/assignment/AssignmentJson';

export const initAttachments = (records: AttachmentJson[] | null | undefined) =>
  objectsIn(records).map((record) => new Attachment(record));

export class AssignmentQuestion {
  readonly questionId: number;
  readonly questionRawText: string;
  readonly questionAttachments: Attachment[];
  readonly gradeReceived: GradeRecord | null;
  responseAttachments: Attachment[];

  constructor(json: AssignmentQuestionJson = {}) {
    this.questionId = json.questionId ?? 0;
    this.questionRawText = json.questionObject || '{}';
    this.questionAttachments = initAttachments(json.questionAttachments);
    this.responseAttachments = initAttachments(json.responseAttachments);
    this.gradeReceived = readObject<GradeRecord>(json.gradeReceived) ?? null;
  }

  hasThisQuestionGradedByEvaluators() {
    const { gradedByUserId, additionalEvaluations } = this.gradeReceived ?? {};
    return !!gradedByUserId || objectsIn(additionalEvaluations).length > 0;
  }
}
