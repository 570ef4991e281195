import { useEffect, useMemo } from 'react';
import { View } from 'react-native';

import { FloatingButton } from '@/components/buttons/FloatingButton';
import { AppAlert } from '@/components/dialogs/AppAlert';
import { FetchedList } from '@/components/lists/FetchedList';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppConfig } from '@/core/AppConfig';
import { navigateTo, type Navigator, replaceWith } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import {
  getStatusForMember,
  statusOf,
  type Team,
  type TeamMember,
  TeamMemberStatus,
  TeamTypes,
} from '../Team';
import { MemberRow, RowButton } from './MemberRow';
import { membersToShow } from './membersToShow';
import { TeamInfo } from './TeamInfo';
import type { TeamState } from './useTeam';

interface Props extends Pick<TeamState, 'members' | 'removeMember'> {
  team: Team;
  name: string;
  isOwner: boolean;
  navigation: Navigator;
}

/** The first tab: what the team is, and who belongs to it. */
export function TeamMembersView({ team, name, isOwner, members, navigation, ...actions }: Props) {
  const { items, hasMore, nextPage, loadMore } = members;
  const shown = useMemo(() => membersToShow(items, isOwner), [items, isOwner]);
  // A page may hold nobody whom the user may see.
  useEffect(() => {
    if (shown.length === 0 && hasMore && !nextPage) loadMore();
  }, [shown, hasMore, nextPage, loadMore]);

  const ownId = AppConfig.getAppUser()?.userId;
  const isChangeable = isOwner && team.teamType !== TeamTypes.TYPE2;
  const seesStates = isOwner && statusOf(team) === TeamMemberStatus.ENROLLED;

  function edit() {
    replaceWith(navigation, RouteNames.ADD_TEAM_VIEW, { teamData: { ...team, name } });
  }
  function invite() {
    navigateTo(navigation, RouteNames.ADD_TEAM_MEMBERS_SCREEN, {
      teamData: team,
      onChangeMembers: () => void members.reload(),
    });
  }

  return (
    <View style={CommonStyles.flex}>
      <FetchedList
        list={{ ...members, items: shown }}
        ListHeaderComponent={<TeamInfo team={team} name={name} onEdit={isChangeable ? edit : undefined} />}
        contentContainerStyle={styles.list}
        renderItem={(member) => (
          <MemberRow
            member={member}
            name={member.userId === ownId ? withYou(member) : (member.userFullName ?? '')}
            picture={member.profilePic}
            detail={detailOf(member, team, seesStates)}
            navigation={navigation}
          >
            {team.teamOwnerId === ownId && member.userId !== ownId && (
              <RowButton
                glyph={AppImages.wrongUnFilledSVG}
                color={Theme.ALERT}
                label={confirmationOf(member)}
                onPress={() => askToRemove(member, actions.removeMember)}
              />
            )}
          </MemberRow>
        )}
      />
      {isChangeable && <FloatingButton label={texts().team.addMembers} onPress={invite} />}
    </View>
  );
}

const withYou = ({ userFullName }: TeamMember) => `${userFullName ?? ''}  - (${texts().team.youText})`;

function detailOf(member: TeamMember, { teamOwnerId }: Team, seesStates: boolean) {
  if (seesStates) return getStatusForMember(member);
  return member.userId === teamOwnerId ? texts().team.owner : '';
}

const confirmationOf = ({ userFullName }: TeamMember) =>
  stringTemplateParser(texts().team.alert.removeAlertForUser, {
    user: (userFullName ?? '').trim(),
  });

function askToRemove(member: TeamMember, remove: (member: TeamMember) => Promise<void>) {
  const { common, team } = texts();
  AppAlert.show({
    title: team.alert.removeConfirmation,
    message: confirmationOf(member),
    positiveText: common.noText,
    negativeText: common.yesText,
    onNegative: () => void remove(member),
  });
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({ list: { paddingBottom: 80 } });
