import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { FileUtils } from '@/core/FileUtils';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  userId: number | string;
  name: string;
  /** The whole picture; its small copy is shown. */
  image: string;
  size: number;
  /** On a tinted card, where the initials' usual circle can't be seen. */
  isOnTint?: boolean;
  navigation: Navigator;
}

/** Who has written a post or a comment. It opens their profile, where the organisation shows its people. */
export function AuthorPicture({ userId, name, image, size, isOnTint, navigation }: Props) {
  const avatar = (
    <ProfileAvatar
      invert
      size={size}
      name={name}
      profileImage={FileUtils.getThumbnailUrl(image)}
      altContainerStyle={isOnTint && styles.onTint}
    />
  );
  if (!ApplicationConfiguration.canShowUserDetails) return avatar;

  const profile = { userId, userFullName: name, userImage: image };
  return (
    <AppTouchable
      borderLessRipple
      aria-label={name}
      hitSlop={hitSlopFor(size)}
      onPress={() => navigateTo(navigation, RouteNames.LEADERBOARD_USERS_PROFILE_VIEW, profile)}
    >
      {avatar}
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  onTint: { backgroundColor: CurrentTheme.Theme.WHITE },
});
