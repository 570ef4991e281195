import { readObject } from '@/core/base/json';

interface GradeEntry {
  /** The empty text when none is set. */
  maxPoint: number | string;
  isAttachmentMandatory: boolean;
}

export interface GradingSettings {
  allowGrading: boolean;
  /** By the questions' positions; there is one for each, and there may be more. */
  grades: GradeEntry[];
}

interface SentSettings {
  allowGrading?: boolean;
  grades?: (Partial<GradeEntry> | null)[];
  maxPoints?: number | string;
}

export function initGradeSetting(text: string | null | undefined, questionCount: number): GradingSettings {
  const { allowGrading, grades, maxPoints } = readObject<SentSettings>(text) ?? {};
  const sent = Array.isArray(grades) ? grades : [];
  // The whole assignment's points can only be those of its single question.
  const onlyMaximum = questionCount === 1 && maxPoints ? maxPoints : undefined;
  return {
    allowGrading: !!allowGrading,
    grades: Array.from({ length: Math.max(sent.length, questionCount) }, (_, index) => ({
      maxPoint: onlyMaximum ?? sent[index]?.maxPoint ?? '',
      isAttachmentMandatory: !!sent[index]?.isAttachmentMandatory,
    })),
  };
}
