import {
  ActivityFooter,
  type ActivityFooterProps,
} from '@/components/views/activities/chrome/ActivityFooter';

import type { PlayerSession } from './PlayerSession';

interface Props extends Partial<ActivityFooterProps> {
  session: PlayerSession;
  /** The learner has reached the content's end. Whether the module lets the footer show then is decided here. */
  isAtEnd?: boolean;
}

/** The footer, with the session's way on. A player with a rule of its own gives `show` in place of `isAtEnd`. */
export function PlayerFooter({ session, isAtEnd = false, ...footer }: Props) {
  const { player, isCompleted } = session;
  const isOrdered = player.canAccessNextActivityWithRespectToRigidFlow;
  return (
    <ActivityFooter
      show={isAtEnd && (isOrdered ? isCompleted : player.canShowFooterNavigation)}
      isGoBackToListing={isOrdered ? !isCompleted : player.isNextActivityMandatory}
      currentActivityIndex={player.currentActivityIndex}
      totalNoOfActivities={player.totalNoOfActivities}
      onNext={() => session.leave('onNext')}
      {...footer}
    />
  );
}
