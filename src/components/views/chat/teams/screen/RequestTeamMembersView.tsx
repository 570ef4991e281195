import { AppAlert } from '@/components/dialogs/AppAlert';
import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { LoadingState } from '@/components/lists/LoadingState';
import { PagedList } from '@/components/lists/PagedList';
import { RowsPlaceholder } from '@/components/skeletons/RowsPlaceholder';
import { useOneTap } from '@/components/touch/useOneTap';
import type { Navigator } from '@/core/navigateTo';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { type TeamMember, TeamMemberStatus } from '../Team';
import { MemberRow, RowButton } from './MemberRow';
import type { TeamState } from './useTeam';

interface Props extends Pick<TeamState, 'requests' | 'answerRequest'> {
  navigation: Navigator;
}

const { ENROLLED, REJECTED } = TeamMemberStatus;

/** Who would like to join, for the owner to decide. */
export function RequestTeamMembersView({ requests, answerRequest, navigation }: Props) {
  const { data, loadingState, failure, restart, reload } = requests;
  const { common, team } = texts();
  const hasAnswer = loadingState === LoadingState.FETCHED_AND_AVAILABLE;
  const tapOnce = useOneTap();

  function askToReject(member: TeamMember) {
    AppAlert.show({
      title: team.rejectUserConfirmation,
      positiveText: common.noText,
      negativeText: common.yesText,
      onNegative: () => void answerRequest(member, REJECTED),
    });
  }

  return (
    <DataFetchAndDisplayPattern
      loadingState={hasAnswer && data.length === 0 ? LoadingState.FETCHED_BUT_EMPTY : loadingState}
      failure={failure}
      onRetry={restart}
      showFetchingMessage={() => <RowsPlaceholder />}
      showEmptyData={() => (
        <EmptyView
          isSVG
          icon={IllustrationNames.noRequestsReceived}
          text={team.emptyView.noRequestsReceived}
        />
      )}
      showData={() => (
        <PagedList
          data={data}
          keyOf={({ userId }) => userId}
          onRefresh={reload}
          renderItem={(member) => (
            <MemberRow
              member={member}
              name={member.userFullName ?? ''}
              picture={member.userImage}
              detail={member.metadata_0}
              navigation={navigation}
            >
              <RowButton
                glyph={AppImages.tickSVG}
                color={Theme.SUCCESS}
                label={labelled(team.acceptRequest, member)}
                onPress={() => tapOnce(member.userId, () => void answerRequest(member, ENROLLED))}
              />
              <RowButton
                glyph={AppImages.crossSVG}
                color={Theme.ALERT}
                label={labelled(team.rejectRequest, member)}
                onPress={() => askToReject(member)}
              />
            </MemberRow>
          )}
        />
      )}
    />
  );
}

const labelled = (text: string, { userFullName }: TeamMember) =>
  stringTemplateParser(text, { user: userFullName ?? '' });

const { Theme } = CurrentTheme;
