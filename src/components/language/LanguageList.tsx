/*
 * Lists the configured languages as radio buttons and scrolls once the current row knows its
 * place. The choice belongs to the owner: `currentKey` comes in, a press goes out through
 * `onChoose`, and the list itself remembers nothing.
 */
import { useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppConfig } from '@/core/AppConfig';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  currentKey: string;
  /**
   * Also called for the current language; the owner decides what that means.
   */
  onChoose: (key: string) => void;
}

const ROW_HEIGHT = 40;
const ROWS_ABOVE_CURRENT = 6;

/** The app's languages, scrolled so that the current one is in sight. */
export function LanguageList({ currentKey, onChoose }: Props) {
  const scroller = useRef<ScrollView>(null);
  // `layout.y` counts from the top of the scrolled content, because the measured view is its
  // direct child. With rows of 40 below a padding of 8, the eleventh row lies at 408 and the list
  // scrolls to 408 - 240 = 168, leaving six rows above it. The fourth lies at 128, and the
  // negative result becomes 0.
  const reveal = ({ nativeEvent }: LayoutChangeEvent) =>
    scroller.current?.scrollTo({
      y: Math.max(0, nativeEvent.layout.y - ROWS_ABOVE_CURRENT * ROW_HEIGHT),
      animated: false,
    });

  return (
    <ScrollView ref={scroller} role="radiogroup" bounces={false} contentContainerStyle={styles.rows}>
      {AppConfig.AppLanguages.map(({ key, label }) => {
        const isCurrent = key === currentKey;
        return (
          <View key={key} onLayout={isCurrent ? reveal : undefined}>
            <AppTouchable
              role="radio"
              aria-checked={isCurrent}
              style={styles.row}
              onPress={() => onChoose(key)}
            >
              <AppText
                type={isCurrent ? TextType.SBOLD : TextType.SNORMAL}
                style={[styles.label, isCurrent && styles.current]}
              >
                {label}
              </AppText>
            </AppTouchable>
          </View>
        );
      })}
    </ScrollView>
  );
}

/**
 * `ROW_HEIGHT` is a minimum here. If a label makes its row higher, fewer than six rows fit above
 * the current one.
 */
const styles = AppStyleSheet.create({
  rows: { paddingVertical: 8 },
  row: { minHeight: ROW_HEIGHT, paddingHorizontal: 8, justifyContent: 'center' },
  label: { textAlign: 'center', color: CurrentTheme.Theme.TEXTCOLORFIVE },
  current: { color: brandOn(CurrentTheme.Theme.WHITE) },
});
