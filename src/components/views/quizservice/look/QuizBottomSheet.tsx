import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ModalRef } from '@/components/dialogs/ModalBox';
import { BottomSheetHandle } from '@/components/dialogs/sheet/BottomSheetHandle';
import { BottomSheetModal } from '@/components/dialogs/sheet/BottomSheetModal';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';

import { QuizCommonStyles } from './QuizCommonStyles';
import { useQuizOverlay } from './quizOverlays';
import { useQuizTheme } from './useQuizTheme';

const CLOSE_SIZE = 30;

interface Props {
  ref: ModalRef;
  /** What a screen reader calls the sheet. */
  title: string;
  /** Stands before the close button. */
  header: ReactNode;
  /** The sheet is gone, whoever closed it. */
  onClose?: () => void;
  children: ReactNode;
}

/** Opens over half the screen, and can be pulled over all of it. */
export function QuizBottomSheet({ ref, title, header, onClose, children }: Props) {
  const { colors } = useQuizTheme();
  useQuizOverlay(ref);
  const close = () => ref.current?.close();
  const surface = { backgroundColor: colors.bottomSheetBackground };

  return (
    <BottomSheetModal
      ref={ref}
      accessibilityLabel={title}
      backdropColor={colors.backdropColor}
      backdropOpacity={1}
      style={[surface, QuizCommonStyles(colors).cardShadow]}
      onClosed={onClose}
      grip={
        <>
          <BottomSheetHandle
            accessibilityLabel={texts().common.dismissText}
            toggleSnapPoint={close}
            containerStyle={surface}
            snapPointStyle={[styles.bar, { backgroundColor: colors.iconColor }]}
          />
          <View style={[styles.header, { borderColor: colors.borderColor }]}>
            {header}
            <AppTouchable
              borderLessRipple
              aria-label={texts().common.closeText}
              hitSlop={hitSlopFor(CLOSE_SIZE)}
              style={[styles.close, { backgroundColor: colors.background }]}
              onPress={close}
            >
              <IllustrationRenderer source="cancel" fill={colors.iconColor} />
            </AppTouchable>
          </View>
        </>
      }
    >
      {children}
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  bar: { opacity: 0.5 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginHorizontal: 16,
    paddingBottom: 12,
    borderBottomWidth: 1,
  },
  close: {
    width: CLOSE_SIZE,
    height: CLOSE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CLOSE_SIZE / 2,
  },
});
