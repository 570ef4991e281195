import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppButton, type AppButtonProps, ButtonTypes } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { useOneTap } from '@/components/touch/useOneTap';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { statusOf, type Team, TeamMemberRole, TeamMemberStatus } from '../Team';
import type { TeamState } from './useTeam';

interface Props extends Pick<TeamState, 'mayPost' | 'answerInvitation' | 'requestToJoin'> {
  team: Team;
  /** Nobody joins a team of the organisation's by themselves. */
  canJoin: boolean;
  onPost: () => void;
  onChat: () => void;
}

const { INVITED, ENROLLED, REJECTED, REQUESTED } = TeamMemberStatus;

/**
 * At the screen's foot: the one thing to do next, or for members the ways to the others. Of a disabled team only the
 * chat is left, to be read.
 */
export function TeamActionBar(props: Props) {
  const { bottom } = useSafeAreaInsets();
  const buttons = buttonsOf(props);
  const tapOnce = useOneTap();
  if (buttons.length === 0) return null;
  return (
    <View style={[styles.bar, { paddingBottom: 8 + bottom }]}>
      {buttons.map((button) => (
        <AppButton
          key={button.title}
          buttonNeutral
          type={ButtonTypes.SUCCESS}
          numberOfLines={2}
          touchableStyle={styles.button}
          {...button}
          onPress={(event) => tapOnce(button.title, () => button.onPress?.(event))}
        />
      ))}
    </View>
  );
}

function buttonsOf({ team, canJoin, mayPost, ...actions }: Props): AppButtonProps[] {
  const words = texts().team;
  const status = statusOf(team);
  const isOwner = team.memberDetails[0]?.memberRole === TeamMemberRole.OWNER;

  if (isOwner || status === ENROLLED) {
    const canChat = AppConfig.isChatAvailable() && !ApplicationConfiguration.disableTeamsChat;
    return [
      ...(mayPost && !team.isDisabled && AppConfig.isTeamsAvailable()
        ? [{ title: words.postToBuzz, onPress: actions.onPost }]
        : []),
      ...(canChat
        ? [
            {
              title: words.goToChat,
              disabled: (team.enrolledTeamMemberCount ?? 0) < 2,
              onPress: actions.onChat,
            },
          ]
        : []),
    ];
  }
  if (!canJoin || team.isDisabled) return [];
  switch (status) {
    case INVITED:
      return [
        { title: words.acceptInvite, onPress: () => actions.answerInvitation(team, ENROLLED) },
        {
          title: words.rejectInvite,
          type: ButtonTypes.ALERT,
          onPress: () => actions.answerInvitation(team, REJECTED),
        },
      ];
    case REQUESTED:
      return [{ title: words.waitingForTeamOwnerApprove, disabled: true }];
    case REJECTED:
      return [{ title: words.requestToJoinAgain, onPress: () => actions.requestToJoin(team) }];
    default:
      return [{ title: words.requestToJoin, onPress: () => actions.requestToJoin(team) }];
  }
}

const styles = AppStyleSheet.create({
  bar: {
    ...CommonStyles.shadowView,
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 8,
    backgroundColor: CurrentTheme.Theme.WHITE,
  },
  button: { flex: 1, minHeight: 46 },
});
