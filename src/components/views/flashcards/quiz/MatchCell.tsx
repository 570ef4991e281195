import { useState } from 'react';
import { Animated, View } from 'react-native';

import { animatedStyle, useNativeDriver } from '@/components/motion/viewAnimations';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { CardScrollView } from '@/components/views/flashcards/cards/CardScrollView';
import { FlashcardImageItemView } from '@/components/views/flashcards/cards/FlashcardImageItemView';
import { FlashcardTextItemView } from '@/components/views/flashcards/cards/FlashcardTextItemView';
import { type FlashcardPageItem, TYPE } from '@/components/views/flashcards/FlashcardPageItem';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Badge, Mark } from './Badge';

const SWING_MS = 500;

interface Props {
  pageItem: FlashcardPageItem;
  badge?: string;
  /** The badges of both, which tell a pair without its colour. */
  pair?: string;
  /** Its pair's. */
  color?: string;
  /** Shows a mark, unless left out. */
  isCorrect?: boolean;
  /** Another cell must be tapped first: this one only swings. */
  isLocked: boolean;
  disabled: boolean;
  onSelect: () => void;
  testID: string;
}

/** One item of a match, on either side. */
export function MatchCell({
  pageItem,
  badge,
  pair,
  color,
  isCorrect,
  isLocked,
  disabled,
  onSelect,
  testID,
}: Props) {
  const [progress] = useState(() => new Animated.Value(0));
  const [swinging] = useState(() => animatedStyle('swing', progress));

  function swing() {
    progress.setValue(0);
    Animated.timing(progress, { toValue: 1, duration: SWING_MS, useNativeDriver }).start();
  }

  return (
    <Animated.View
      style={[styles.cell, !disabled && CommonStyles.shadowView, !!color && { borderColor: color }, swinging]}
    >
      {/* Inside the list, not around it: on iOS a list doesn't scroll while a view around it holds the touch. */}
      <CardScrollView>
        <AppTouchable
          touchableNeutral
          testID={testID}
          role="checkbox"
          aria-checked={!!color}
          disabled={disabled}
          style={styles.content}
          onPress={isLocked ? swing : onSelect}
        >
          <View style={styles.badge}>
            {badge && <Badge text={badge} label={pair} color={color ?? Theme.GREY2} size={15} />}
          </View>
          <View style={CommonStyles.flex}>
            {pageItem.itemType === TYPE.TEXT && (
              <FlashcardTextItemView pageItem={pageItem} style={styles.text} />
            )}
            {pageItem.itemType === TYPE.IMAGE && (
              <FlashcardImageItemView pageItem={pageItem} resizeMode="contain" />
            )}
          </View>
        </AppTouchable>
      </CardScrollView>
      {isCorrect !== undefined && (
        <View style={styles.mark}>
          <Mark isRight={isCorrect} />
        </View>
      )}
    </Animated.View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  cell: {
    flexGrow: 1,
    maxHeight: 200,
    borderWidth: 3,
    borderColor: Theme.WHITE,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
    boxShadow: `0 0 3px ${Theme.SHADOW_COLOR}`,
  },
  content: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: TOUCH_TARGET,
    padding: 4,
  },
  // Kept free, so that the words don't move when a pair is made.
  badge: { minWidth: 15 },
  text: { paddingHorizontal: 0, paddingVertical: 4 },
  mark: { position: 'absolute', top: -11, start: -11, borderRadius: 10, backgroundColor: Theme.WHITE },
});
