import { useRef } from 'react';
import { Easing } from 'react-native';

import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { modalShadow } from '@/components/dialogs/modalShadow';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Props {
  ref: ModalRef;
  glyph: GlyphName;
  text: string;
  /** Called once the sheet is gone: iOS shows nothing else before that. */
  onPress: () => void;
}

/** What the header's options button opens in a player that has one option. */
export function ActivityOptionsSheet({ ref, glyph, text, onPress }: Props) {
  const isChosen = useRef(false);
  return (
    <ModalBox
      ref={ref}
      position="bottom"
      swipeToClose
      backdropColor={Theme.WHITE}
      backdropOpacity={0.3}
      easing={elastic}
      accessibilityLabel={texts().common.moreOptionsText}
      style={styles.sheet}
      onClosed={() => {
        if (isChosen.current) onPress();
        isChosen.current = false;
      }}
    >
      <AppTouchable
        style={styles.row}
        onPress={() => {
          isChosen.current = true;
          ref.current?.close();
        }}
      >
        <Glyph name={glyph} />
        <AppText style={styles.text}>{text}</AppText>
      </AppTouchable>
    </ModalBox>
  );
}

const { Theme } = CurrentTheme;
const elastic = Easing.elastic(0.5);

const styles = AppStyleSheet.create({
  sheet: { ...modalShadow(), maxWidth: 500 },
  row: { minHeight: 70, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 24 },
  text: { flex: 1, color: Theme.TEXTCOLOR },
});
