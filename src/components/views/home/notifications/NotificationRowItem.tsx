import { memo, useState } from 'react';
import { View } from 'react-native';

import { HtmlText } from '@/components/HtmlText/HtmlText';
import { Glyph } from '@/components/images/Glyph';
import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { SwipeableRow, type SwipeableRowHandle } from '@/components/swipe/SwipeableRow';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { unescapeMarkup } from '@/core/base/unescapeMarkup';
import { texts } from '@/language/texts';
import type { Notification } from '@/models/notification/Notification';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { isPressable } from './isPressable';

interface Props {
  notificationItem: Notification;
  index: number;
  /** Expanded: it shows more of a long text. */
  isSelectedNotification: boolean;
  onNotificationPress: (notification: Notification, index: number) => void;
  onExpand: (notificationId: number) => void;
  onDelete: (notification: Notification) => void;
  onSwipeOpen: (row: SwipeableRowHandle) => void;
}

const htmlOf = (title: string) => `<p>${unescapeMarkup(title)}</p>`;

export const NotificationRowItem = memo(function NotificationRowItem(props: Props) {
  const { notificationItem, onDelete, onSwipeOpen } = props;
  return (
    <SwipeableRow
      isSwipeEnable
      itemKey={notificationItem.notificationId}
      item={<Foreground {...props} />}
      onOpen={onSwipeOpen}
      right={
        <AppTouchable
          aria-label={texts().common.deleteText}
          style={styles.delete}
          onPress={() => onDelete(notificationItem)}
        >
          <Glyph name="delete" size={20} color={Theme.WHITE} />
        </AppTouchable>
      }
    />
  );
});

function Foreground({ notificationItem, index, isSelectedNotification: isExpanded, ...actions }: Props) {
  const { notificationId, eventType, skillImageUrl, title, createdTimeDisplay, isRead } = notificationItem;
  const [isCut, setIsCut] = useState(false);
  const { readMore, readLess } = texts().common;

  const style = [styles.body, isExpanded && styles.expanded];
  const content = (
    <>
      <ThumbnailImage
        source={skillImageUrl ? { uri: skillImageUrl } : AppImages.placeholderImage}
        thumbnail={AppImages.placeholderImage}
        style={styles.picture}
      />
      <View style={styles.words}>
        <HtmlText
          html={htmlOf(title)}
          type={isRead ? TextType.SNORMAL : TextType.SSEMIBOLD}
          textStyle={isRead ? styles.quiet : undefined}
          lines={isExpanded ? 10 : 2}
          hideReadMore
          hidePictures
          onCutChange={isExpanded ? undefined : setIsCut}
        />
        <AppText type={TextType.XSNORMAL} numberOfLines={1} style={styles.quiet}>
          {createdTimeDisplay}
        </AppText>
      </View>
    </>
  );

  return (
    <View testID="notification" style={CommonStyles.flexRow}>
      {isPressable(eventType) ? (
        <AppTouchable style={style} onPress={() => actions.onNotificationPress(notificationItem, index)}>
          {content}
        </AppTouchable>
      ) : (
        <View style={style}>{content}</View>
      )}
      {(isCut || isExpanded) && (
        <AppTouchable
          borderLessRipple
          aria-label={isExpanded ? readLess : readMore}
          aria-expanded={isExpanded}
          style={styles.arrow}
          onPress={() => actions.onExpand(notificationId)}
        >
          <Glyph name={AppImages.downArrowSVG} size={16} style={isExpanded && styles.turned} />
        </AppTouchable>
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;
const ROW_HEIGHT = 70;
const PICTURE_SIZE = 50;

const styles = AppStyleSheet.create({
  // The heights are the least: ten lines, or large letters, need more.
  body: {
    flex: 1,
    minHeight: ROW_HEIGHT,
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  expanded: { minHeight: 110 },
  picture: {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    borderRadius: PICTURE_SIZE / 2,
    borderWidth: AppStyleSheet.hairlineWidth,
    borderColor: Theme.GREY7,
  },
  words: { flex: 1, alignSelf: 'flex-start', minHeight: PICTURE_SIZE, justifyContent: 'center', gap: 2 },
  quiet: { color: Theme.NEUTRALCOLOR },
  arrow: {
    width: TOUCH_TARGET,
    height: ROW_HEIGHT,
    marginStart: -12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  turned: { transform: [{ rotate: '180deg' }] },
  delete: { width: 60, alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.ALERT },
});
