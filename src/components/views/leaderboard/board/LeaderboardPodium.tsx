import { memo } from 'react';
import { View } from 'react-native';

import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { FileUtils } from '@/core/FileUtils';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { LeaderboardUser } from './LeaderboardPage';
import { RankBadge } from './RankBadge';
import { ScoreTag } from './ScoreTag';

interface Props {
  /** In the order in which they stand. */
  users: LeaderboardUser[];
  onPress: (user: LeaderboardUser) => void;
  disabled: boolean;
}

/** The best three. Whoever is first stands higher, and larger. */
export const LeaderboardPodium = memo(function LeaderboardPodium({ users, onPress, disabled }: Props) {
  if (users.length === 0) return null;
  return (
    <View style={styles.podium}>
      {users.map((user) => {
        const place = <Place user={user} />;
        if (disabled)
          return (
            <View key={user.userId} style={styles.place}>
              {place}
            </View>
          );
        return (
          <AppTouchable key={user.userId} style={styles.place} onPress={() => onPress(user)}>
            {place}
          </AppTouchable>
        );
      })}
    </View>
  );
});

function Place({ user: { userFullName, userImage, userRank, userScore } }: { user: LeaderboardUser }) {
  const isFirst = userRank === 1;
  return (
    <>
      <View>
        <ProfileAvatar
          size={isFirst ? 90 : 70}
          name={userFullName}
          profileImage={FileUtils.getThumbnailUrl(userImage)}
        />
        <View style={styles.badge}>
          <RankBadge rank={userRank} />
        </View>
      </View>
      <AppText type={TextType.SSEMIBOLD} numberOfLines={linesInLargeFont(2)} style={styles.name}>
        {userFullName}
      </AppText>
      <ScoreTag score={userScore} />
      {isFirst && <View style={styles.step} />}
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  podium: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingTop: 16,
    paddingHorizontal: 8,
    borderBottomWidth: 1,
    borderBottomColor: Theme.GREY5,
    backgroundColor: Theme.WHITE,
  },
  place: { flex: 1, alignItems: 'center', gap: 8, paddingHorizontal: 4, paddingBottom: 16 },
  badge: {
    position: 'absolute',
    bottom: -2,
    end: -2,
    padding: 2,
    borderRadius: 16,
    backgroundColor: Theme.WHITE,
  },
  name: { textAlign: 'center' },
  step: { height: 12 },
});
