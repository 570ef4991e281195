import {
  ActivityHeader,
  type ActivityHeaderProps,
} from '@/components/views/activities/chrome/ActivityHeader';

import type { PlayerSession } from './PlayerSession';

interface Props extends Partial<ActivityHeaderProps> {
  session: PlayerSession;
}

/** The header, with the session's way back and its language button. */
export function PlayerHeader({ session, activityName, ...header }: Props) {
  const { player, language } = session;
  return (
    <ActivityHeader
      activityName={activityName || player.activityName}
      onBack={() => session.leave('onBack')}
      canShowTranslate={language.languages.length > 1}
      onTranslate={language.ask}
      {...header}
    />
  );
}
