import { type Ref, useState } from 'react';
import type { FlashListRef } from '@shopify/flash-list';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { PagedList } from '@/components/lists/PagedList';
import type { PagedItems } from '@/components/lists/usePagedList';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { useOneOpenRow } from '@/components/swipe/useOneOpenRow';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import type { Notification } from '@/models/notification/Notification';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { NotificationRowItem } from './NotificationRowItem';

interface Props {
  ref: Ref<FlashListRef<Notification>>;
  list: PagedItems<Notification>;
  onRefresh: () => unknown;
  onPress: (notification: Notification, index: number) => void;
  /** The user has confirmed it. */
  onDelete: (notification: Notification) => void;
}

/** The rows, of which one at most is expanded and one swiped aside. */
export function NotificationList({ ref, list, onRefresh, onPress, onDelete }: Props) {
  const [expandedId, setExpandedId] = useState<number>();
  const { onOpen, closeOpenRow } = useOneOpenRow();
  const { bottom } = useSafeAreaInsets();

  const expand = useLatestCallback((id: number) => setExpandedId(id === expandedId ? undefined : id));

  const press = useLatestCallback((notification: Notification, index: number) => {
    closeOpenRow();
    onPress(notification, index);
  });

  const askToDelete = useLatestCallback((notification: Notification) => {
    const { common, notification: words } = texts();
    AppAlert.show({
      title: common.alert.confirmationText,
      message: words.alert.deleteMessage,
      positiveText: common.noText,
      negativeText: common.yesText,
      onNegative() {
        closeOpenRow();
        setExpandedId(undefined);
        onDelete(notification);
      },
    });
  });

  return (
    <PagedList
      ref={ref}
      testID="notification-list"
      data={list.items}
      keyOf={list.keyOf}
      renderItem={(notification, index) => (
        <NotificationRowItem
          notificationItem={notification}
          index={index}
          isSelectedNotification={notification.notificationId === expandedId}
          onNotificationPress={press}
          onExpand={expand}
          onDelete={askToDelete}
          onSwipeOpen={onOpen}
        />
      )}
      ItemSeparatorComponent={Separator}
      contentContainerStyle={{ paddingBottom: bottom }}
      nextPage={list.nextPage}
      nextPageText={texts().module.fetchingView.toListLoading}
      onEndReached={list.loadMore}
      onRefresh={onRefresh}
      onScroll={closeOpenRow}
    />
  );
}

const Separator = () => <View style={styles.separator} />;

const styles = AppStyleSheet.create({
  separator: { height: 1, backgroundColor: CurrentTheme.Theme.NOTIFICATIONBORDER },
});
