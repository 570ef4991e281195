import { type ReactNode, useRef, useState } from 'react';
import { Easing, StyleSheet, View } from 'react-native';

import { ModalBox, type ModalHandle, type ModalRef } from '@/components/dialogs/ModalBox';
import { ModalScrollView } from '@/components/dialogs/ModalScrollView';
import { modalShadow } from '@/components/dialogs/modalShadow';
import { useIsAtTop } from '@/components/dialogs/useIsAtTop';
import { Glyph } from '@/components/images/Glyph';
import { AppText } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { PlayerOption } from './playerOptions';

interface Props {
  ref: ModalRef;
  options: PlayerOption[];
}

/** The sheet of a player's options, and the one with the values of the chosen setting. */
export function VideoPlayerOptionsView({ ref, options }: Props) {
  const valuesSheet = useRef<ModalHandle>(null);
  const [chosenLabel, setChosenLabel] = useState<string>();
  const chosen = options.find(({ label }) => label === chosenLabel);

  function choose(option: PlayerOption) {
    if (option.keepsSheetOpen) return option.onPress?.();
    setChosenLabel(option.label);
    ref.current?.close();
  }

  // iOS opens no other modal before this one is gone.
  function goOn() {
    if (chosen?.values) return valuesSheet.current?.open();
    setChosenLabel(undefined);
    chosen?.onPress?.();
  }

  return (
    <>
      <Sheet ref={ref} label={texts().common.moreOptionsText} onClosed={goOn}>
        {options.map((option, index) => (
          <AppTouchable
            key={option.label}
            highlight
            style={[styles.row, styles.option, index > 0 && styles.divided]}
            onPress={() => choose(option)}
          >
            <Glyph name={option.glyph} style={styles.glyph} />
            <AppText style={styles.label}>{option.label}</AppText>
            {!!option.selectedLabel && (
              <>
                <View style={styles.dot} />
                <AppText style={styles.selected}>{option.selectedLabel}</AppText>
              </>
            )}
          </AppTouchable>
        ))}
      </Sheet>
      <Sheet ref={valuesSheet} label={chosenLabel} onClosed={() => setChosenLabel(undefined)}>
        {chosen?.values?.map(({ label, onChoose }, index) => (
          <AppTouchable
            key={index}
            highlight
            style={[styles.row, index > 0 && styles.divided]}
            onPress={() => {
              valuesSheet.current?.close();
              onChoose();
            }}
          >
            <AppText style={styles.label}>{label}</AppText>
          </AppTouchable>
        ))}
      </Sheet>
    </>
  );
}

interface SheetProps {
  ref: ModalRef;
  label?: string;
  onClosed: () => void;
  children: ReactNode;
}

function Sheet({ ref, label, onClosed, children }: SheetProps) {
  const { isAtTop, scrollProps, reset } = useIsAtTop();
  return (
    <ModalBox
      ref={ref}
      position="bottom"
      swipeToClose={isAtTop}
      backdropColor={Theme.WHITE}
      backdropOpacity={0.2}
      easing={elastic}
      accessibilityLabel={label}
      style={styles.sheet}
      onClosed={() => {
        reset();
        onClosed();
      }}
    >
      <ModalScrollView {...scrollProps} showsVerticalScrollIndicator={false}>
        {children}
      </ModalScrollView>
    </ModalBox>
  );
}

const { Theme } = CurrentTheme;
const elastic = Easing.elastic(0.5);

const styles = StyleSheet.create({
  sheet: { ...modalShadow(), maxWidth: 500, overflow: 'hidden' },
  row: { minHeight: 50, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 24 },
  option: { minHeight: 70 },
  divided: { borderTopWidth: 1, borderTopColor: Theme.BORDER6 },
  glyph: { marginEnd: 8 },
  label: { flexShrink: 1, color: Theme.TEXTCOLOR },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Theme.NEUTRALCOLOR },
  selected: { color: Theme.NEUTRALCOLOR },
});
