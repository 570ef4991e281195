import { LazyRecord } from '@/models/module/LazyRecord';
import type { Sent } from '@/models/module/ModuleJson';

export type MarkingSchemeEntryJson = Sent<{
  difficultyLevelId: number;
  difficultyLevelName: string;
  positivePoints: number;
  negativePoints: number;
}>;

/** What a right and a wrong answer count at one level of difficulty. */
export class MarkingSchemeEntry extends LazyRecord<MarkingSchemeEntryJson> {
  static readonly PointTypes = { POSITIVE: 1, NEGATIVE: 2 } as const;

  difficultyLevelId = this.json.difficultyLevelId || 0;
  difficultyLevelName = this.json.difficultyLevelName || '';
  positivePoints = this.json.positivePoints || 0;
  /** Zero or below, whichever sign the author typed. */
  negativePoints = -Math.abs(this.json.negativePoints ?? 0) || 0;

  /** Stores the value with the sign it has. */
  setPoints(pointType: number, value: number) {
    if (pointType === MarkingSchemeEntry.PointTypes.POSITIVE) this.positivePoints = value;
    if (pointType === MarkingSchemeEntry.PointTypes.NEGATIVE) this.negativePoints = value;
  }
}
