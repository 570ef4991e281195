import type { BuzzPost } from '@/models/buzz/BuzzPost';
import type { MaxedSingleWidgetViewKey } from '@/models/codes/maxedSingleWidgetViewKeys';
import type { FromLink, ModuleDescription } from '@/models/module/moduleRoutes';
import type { IllustrationKey } from '@/theme/IllustrationNames';

// What links hand to their screens. A feature adds what else its screen takes by merging into these interfaces.

export interface ArtifactViewParams extends FromLink {
  artifact: Pick<ModuleDescription, 'moduleId' | 'categoryId' | 'viewSource'>;
  /** The skill under which the artifact was offered. */
  clientSkillId?: number | string;
  viewSource?: string;
  /** Asks the list that opened the screen to reload. */
  reloadSearch?: () => void;
}

export interface MaxedSingleWidgetParams extends FromLink {
  key?: MaxedSingleWidgetViewKey;
  title?: string;
  isFromNotification?: boolean;
  showBackButton?: boolean;
  customtodo?: boolean;
  customTodoSkills?: unknown;
  hasCustomTodo?: boolean;
  canShowHeaderLeft?: boolean;
}

export interface MyReporteesParams extends FromLink {
  showBackButton?: boolean;
}

export interface SkillScreenParams extends FromLink {
  skillId?: number | string;
  isFromNotification?: boolean;
}

export interface JoinSessionParams extends FromLink {
  providerSessionId?: string;
}

export interface JourneyViewParams extends FromLink {
  journeyId: number | string;
}

export interface JourneyWidgetParams extends FromLink {
  isJourneyListLanding?: boolean;
}

export interface BuzzViewParams extends FromLink {
  buzzDetails: { buzzPostId: number | string; programId?: number; contextId?: number };
  /** As the reader has just seen it in a feed: it stays in view until the newest has come. */
  knownPost?: BuzzPost;
  isFromNotification?: boolean;
}

export interface NotSupportedParams extends FromLink {
  title: string;
  description: string;
  image: IllustrationKey;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    ArtifactView: ArtifactViewParams;
    MaxedSingleWidgetView: MaxedSingleWidgetParams | undefined;
    MyReporteesView: MyReporteesParams | undefined;
    SkillScreen: SkillScreenParams;
    DetailedSkilledView: SkillScreenParams;
    JoinSessionRouteView: JoinSessionParams;
    JourneyView: JourneyViewParams;
    JourneyWidgetView: JourneyWidgetParams | undefined;
    BuzzView: BuzzViewParams;
    ViewFeatureNotSupported: NotSupportedParams;
  }
}
