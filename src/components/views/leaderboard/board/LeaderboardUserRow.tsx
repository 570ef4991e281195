import { memo } from 'react';
import { View } from 'react-native';

import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { AppConfig } from '@/core/AppConfig';
import { FileUtils } from '@/core/FileUtils';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { LeaderboardUser } from './LeaderboardPage';
import { RANK_BADGE_SIZE, RankBadge } from './RankBadge';
import { ScoreTag } from './ScoreTag';

export const ITEM_HEIGHT = 80;

export const isOwnEntry = ({ userId }: LeaderboardUser) => userId === AppConfig.getAppUser()?.userId;

interface Props {
  user: LeaderboardUser;
  /** A row of the list; otherwise the user's own entry below it. */
  isList?: boolean;
  onPress: (user: LeaderboardUser) => void;
  /** With a sentence that tells the rank. */
  onRankPress: (message: string) => void;
  disabled?: boolean;
}

/** One person's rank, name and points. */
export const LeaderboardUserRow = memo(function LeaderboardUserRow(props: Props) {
  const { user, isList = false, onPress, onRankPress, disabled = false } = props;
  const { userFullName, userRank } = user;
  const isOwn = isOwnEntry(user);
  const badge = <RankBadge rank={userRank} isInverted={isOwn} />;
  const tellRank = () =>
    onRankPress(stringTemplateParser(texts().leaderBoard.userRankMessage, { userFullName, userRank }));

  return (
    <View style={[styles.row, isOwn && styles.own, isOwn && (isList ? styles.ownInList : styles.pinned)]}>
      {userRank ? (
        <AppTouchable
          borderLessRipple
          aria-label={`${texts().leaderBoard.leaderBoardRank} ${userRank}`}
          hitSlop={hitSlopFor(RANK_BADGE_SIZE)}
          onPress={tellRank}
        >
          {badge}
        </AppTouchable>
      ) : (
        badge
      )}
      {disabled ? (
        <View style={styles.person}>
          <Person user={user} isOwn={isOwn} />
        </View>
      ) : (
        <AppTouchable style={styles.person} onPress={() => onPress(user)}>
          <Person user={user} isOwn={isOwn} />
        </AppTouchable>
      )}
    </View>
  );
});

const Person = ({ user, isOwn }: { user: LeaderboardUser; isOwn: boolean }) => (
  <>
    <ProfileAvatar
      size={40}
      invert={isOwn}
      name={user.userFullName}
      profileImage={FileUtils.getThumbnailUrl(user.userImage)}
    />
    <AppText
      type={TextType.SEMIBOLD}
      // The own entry is lower, and its name needs no second line to be known.
      numberOfLines={isOwn ? 1 : linesInLargeFont(1)}
      style={[styles.name, isOwn && styles.ownName]}
    >
      {user.userFullName}
    </AppText>
    <ScoreTag score={user.userScore} />
  </>
);

const { Theme } = CurrentTheme;
const ownColor = Theme.LEADER_BOARD_CURRENT_USER_COLOR ?? Theme.ACCENTCOLOR;

const styles = AppStyleSheet.create({
  row: {
    minHeight: ITEM_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 8,
    paddingStart: 16,
  },
  own: {
    ...CommonStyles.shadowView,
    marginHorizontal: 8,
    paddingStart: 8,
    borderRadius: 8,
    backgroundColor: ownColor,
  },
  ownInList: { minHeight: ITEM_HEIGHT - 8, marginVertical: 4 },
  pinned: { minHeight: 60 },
  person: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingStart: 8,
    paddingEnd: 16,
  },
  name: { flex: 1 },
  ownName: { color: visibleOn(ownColor, Theme.LEADER_BOARD_CURRENT_USER_NAME_COLOR ?? Theme.WHITE) },
});
