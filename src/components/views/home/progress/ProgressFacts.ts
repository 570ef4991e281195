import type { LoadFailure } from '@/components/lists/loadFailure';
import type { KpiSummary, LatestKpi } from '@/models/people/KpiMetricsService';

import type { LearningProgress, ScoreCardType } from './progressService';

/** What has come so far. Each part has a service of its own, and is missing until that has answered. */
export interface ProgressFacts {
  learningProgress?: LearningProgress;
  /** Why an analytics request failed. A missing figure is then unknown rather than none. */
  failure?: LoadFailure;
  myKpiMetricSummaryItem?: Partial<Omit<KpiSummary, 'summaryItems'>> & LatestKpi;
  myPreferredUDFValues?: string[];
  roleScore?: number;
  availableScoreCardTypes?: ScoreCardType[];
  skillCounts?: Record<'pushedSkillCount' | 'pulledSkillCount' | 'contentFolder', number>;
  advisory?: { advisoryScore?: number; lqScore?: number };
}
