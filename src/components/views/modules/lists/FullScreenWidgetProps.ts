import type { MaxedSingleWidgetViewKey } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { MaxedSingleWidgetParams } from '@/models/links/linkedRoutes';
import type { ScreenProps } from '@/navigation/slots';

/** The route's parameters come as props only to the skills, the to-do list, the recommended and the custom modules. */
export interface FullScreenWidgetProps
  extends ScreenProps<'MaxedSingleWidgetView'>, Omit<MaxedSingleWidgetParams, 'key' | 'horizontal'> {
  /** For the widgets that have a form on the dashboard too. */
  horizontal?: false;
  /** For the learner's analytics. */
  canIncludeLeaderboardPoints?: boolean;
}

declare module '@/navigation/slots' {
  interface DeclaredSlots {
    fullScreenWidgets: Record<MaxedSingleWidgetViewKey, FullScreenWidgetProps>;
  }
}

declare module '@/models/links/linkedRoutes' {
  interface MaxedSingleWidgetParams {
    /** The form of the widget that opened the screen. */
    horizontal?: boolean;
  }
}
