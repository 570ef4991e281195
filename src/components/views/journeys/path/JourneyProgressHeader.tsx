import type { ReactNode } from 'react';
import { View } from 'react-native';

import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { JourneyLayoutConstants as Layout } from './JourneyLayoutConstants';
import { PathArrow } from './PathArrow';

interface Props {
  /** `standardProgressMessage` or `adaptiveProgressMessage`. */
  message: string;
  /** Stands after the message. */
  children?: ReactNode;
}

/** Where a journey's path begins: a flag, and how far the learner has come. */
export function JourneyProgressHeader({ message, children }: Props) {
  return (
    <View style={styles.header}>
      <SvgImage source={IllustrationNames.flagView} containerStyle={styles.flag} />
      <PathArrow color={Theme.JOURNEY_4} style={styles.arrow} />
      <View style={styles.box}>
        <AppText type={TextType.SSEMIBOLD} numberOfLines={2} style={styles.message}>
          {message}
        </AppText>
      </View>
      {children}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  header: { flexDirection: 'row' },
  // Its pole stands on the line of the path.
  flag: { width: 16, marginTop: 10, justifyContent: 'flex-end' },
  arrow: {
    alignSelf: 'flex-end',
    marginBottom: 8,
    marginStart: Layout.LEFT_LINE_WIDTH + Layout.LEFT_LINE_MARGIN_END - 16,
  },
  box: {
    flexShrink: 1,
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 3,
    backgroundColor: Theme.JOURNEY_4,
  },
  message: { color: whiteIfVisibleOn(Theme.JOURNEY_4) },
});
