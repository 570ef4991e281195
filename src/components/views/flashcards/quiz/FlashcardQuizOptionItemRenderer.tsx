import { StyleSheet, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppTouchable, type AppTouchableProps } from '@/components/touch/AppTouchable';
import { FlashcardImageItemView } from '@/components/views/flashcards/cards/FlashcardImageItemView';
import { FlashcardTextItemView } from '@/components/views/flashcards/cards/FlashcardTextItemView';
import { type FlashcardPageItem, TYPE } from '@/components/views/flashcards/FlashcardPageItem';
import { addAlphaToColor, brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Badge, Mark } from './Badge';
import type { OptionState } from './choiceRules';

interface Props extends Pick<AppTouchableProps, 'role' | 'aria-checked' | 'disabled' | 'onPress'> {
  items: FlashcardPageItem[];
  letter: string;
  state: OptionState;
  asTile: boolean;
}

interface Look {
  fill: string;
  border: string;
  text?: string;
  /** Behind the letter. Without one, a mark stands in the letter's place. */
  disc?: string;
  tileBorder: string;
  tileTint?: string;
}

const { Theme } = CurrentTheme;
const { PRIMARYCOLOR, SUCCESS, ALERT, WHITE, GREY } = Theme;

const chosen = {
  fill: addAlphaToColor(PRIMARYCOLOR, 0.08),
  border: addAlphaToColor(PRIMARYCOLOR, 0.5),
  text: brandOn(WHITE),
  disc: PRIMARYCOLOR,
};

const LOOKS: Record<OptionState, Look> = {
  plain: { fill: WHITE, border: Theme.BORDER2, disc: Theme.GREY2, tileBorder: GREY },
  chosen: { ...chosen, tileBorder: PRIMARYCOLOR, tileTint: PRIMARYCOLOR },
  missed: { ...chosen, tileBorder: GREY, tileTint: ALERT },
  right: {
    fill: Theme.FLASH_CARD_SUCCESS,
    border: SUCCESS,
    text: SUCCESS,
    tileBorder: SUCCESS,
    tileTint: SUCCESS,
  },
  wrong: { fill: Theme.FLASH_CARD_ALERT, border: ALERT, text: ALERT, tileBorder: GREY, tileTint: ALERT },
};

/** One option: a row, or a tile where the options are pictures. */
export function FlashcardQuizOptionItemRenderer({ items, letter, state, asTile, ...touchable }: Props) {
  const look = LOOKS[state];
  const badge = look.disc ? (
    <Badge text={letter} color={look.disc} size={20} />
  ) : (
    <Mark isRight={state === 'right'} />
  );

  function renderItem(item: FlashcardPageItem) {
    if (item.itemType === TYPE.TEXT)
      return (
        <FlashcardTextItemView key={item.pageItemId} pageItem={item} color={look.text} style={styles.text} />
      );
    if (item.itemType !== TYPE.IMAGE) return null;
    return (
      <FlashcardImageItemView
        key={item.pageItemId}
        pageItem={item}
        canCheckAspectRatio={!asTile}
        style={asTile ? CommonStyles.flex : styles.picture}
      />
    );
  }

  return (
    <AppTouchable
      {...touchable}
      touchableNeutral
      testID={`option-${letter}`}
      style={
        asTile ? [styles.tile, { borderColor: look.tileBorder }] : [styles.row, { borderColor: look.border }]
      }
    >
      {/* Over white, so that the card's background picture doesn't shine through. */}
      <View style={[StyleSheet.absoluteFill, { backgroundColor: look.fill }]} />
      <View style={asTile && styles.strip}>{badge}</View>
      <View style={CommonStyles.flex}>{items.map(renderItem)}</View>
      {asTile && look.tileTint && <View style={[styles.tint, { backgroundColor: look.tileTint }]} />}
    </AppTouchable>
  );
}

const option = { borderWidth: 1, backgroundColor: WHITE, overflow: 'hidden' } as const;

const styles = AppStyleSheet.create({
  row: {
    ...option,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 12,
    borderRadius: 10,
  },
  text: { paddingHorizontal: 0, paddingVertical: 12 },
  picture: { marginVertical: 8, borderRadius: 6 },
  tile: { ...option, width: '47%', height: 150, borderRadius: 9 },
  strip: {
    height: 35,
    alignItems: 'flex-start',
    justifyContent: 'center',
    paddingStart: 8,
    backgroundColor: WHITE,
  },
  tint: { ...StyleSheet.absoluteFill, opacity: 0.3 },
});
