import type { Activity } from '@/models/activity/Activity';

/** What the celebration between two activities is opened with. */
export interface ActivityThemesViewParams {
  /** Every mandatory activity is done. */
  isModuleCompleted?: boolean;
  hasNextActivity?: boolean;
  canLearnerAccessNextActivity?: boolean;
  nextActivity?: Activity | null;
  /** To the next activity, or to the list after the last one. */
  onNavigateToNextActivity?: () => void;
  /** The theme's clip. */
  videoUrl?: string;
  swiperViewIndex?: number;
  /** The completed activity is the last one. */
  canShowDoneButton?: boolean;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    ActivityThemesView: ActivityThemesViewParams;
  }
}
