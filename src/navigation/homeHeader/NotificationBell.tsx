import { use } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { CountBadge } from '@/components/labels/CountBadge';
import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, commonHeaderTintColor } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { GlobalContext } from '@/navigation/GlobalContext';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { useHeaderIconId } from './useHeaderIconId';

/** The only part of home that follows the unread count. */
export function NotificationBell({ navigation }: { navigation: Navigator }) {
  const { unreadNotificationCount: count } = use(GlobalContext);
  const hasUnread = count > 0;
  const { title } = texts().notification;

  return (
    <AppTouchable
      borderLessRipple
      aria-label={hasUnread ? `${title} (${count})` : title}
      testID={useHeaderIconId('1705993801973')}
      style={CommonStyles.topBarButtonContainer}
      onPress={() => navigateTo(navigation, RouteNames.NOTIFICATION_VIEW)}
    >
      <View>
        <AppView
          animate={hasUnread}
          animation="swing"
          duration={1000}
          iterationCount={2}
          iterationDelay={100}
        >
          <Glyph name={AppImages.notificationUnFilled} color={commonHeaderTintColor} />
        </AppView>
        {hasUnread && <CountBadge containerStyle={styles.dot} />}
      </View>
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  dot: { top: 2, end: 4, width: 8, height: 8, backgroundColor: CurrentTheme.Theme.NOTIFICATIONDOT },
});
