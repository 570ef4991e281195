import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CloseButton } from './CloseButton';
import { ModalBox, type ModalBoxProps, type ModalRef } from './ModalBox';
import { ModalScrollView } from './ModalScrollView';
import { modalShadow } from './modalShadow';
import { useIsAtTop } from './useIsAtTop';

interface DynamicHeightModalViewProps {
  ref: ModalRef;
  children: ReactNode;
  /** In place of the row with the close glyph. */
  renderHeader?: (modal: ModalRef) => ReactNode;
  /** Settings of the box that replace the sheet's own. */
  modalProps?: Omit<ModalBoxProps, 'ref' | 'children' | 'style'>;
  modalStyle?: StyleProp<ViewStyle>;
  /** Of the white sheet. */
  innerContainerStyle?: StyleProp<ViewStyle>;
}

/** A sheet above the bottom edge that grows with its content up to half the window, and scrolls beyond. */
export const DynamicHeightModalView = memo(function DynamicHeightModalView({
  ref,
  children,
  renderHeader,
  modalProps,
  modalStyle,
  innerContainerStyle,
}: DynamicHeightModalViewProps) {
  const { width, height } = useWindowDimensions();
  const { isAtTop, scrollProps, reset } = useIsAtTop();

  return (
    <ModalBox
      position="bottom"
      backdropColor={Theme.WHITE}
      backdropOpacity={0.1}
      {...modalProps}
      ref={ref}
      swipeToClose={modalProps?.swipeToClose && isAtTop}
      style={[styles.box, { width: width - 40 }, modalStyle]}
      onClosed={() => {
        reset();
        modalProps?.onClosed?.();
      }}
    >
      <View style={[styles.sheet, { maxHeight: height / 2 }, innerContainerStyle]}>
        {renderHeader ? (
          renderHeader(ref)
        ) : (
          <CloseButton
            name={AppImages.wrongSVG}
            size={30}
            color={Theme.GREY3}
            style={styles.close}
            onPress={() => ref.current?.close()}
          />
        )}
        <ModalScrollView {...scrollProps}>{children}</ModalScrollView>
      </View>
    </ModalBox>
  );
});

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  box: { maxWidth: 500, paddingBottom: 25, backgroundColor: Theme.TRANSPARENT },
  sheet: {
    ...modalShadow(),
    flexShrink: 1,
    minHeight: 110,
    overflow: 'hidden',
    borderRadius: 5,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: Theme.WHITE,
  },
  close: { alignSelf: 'flex-end', marginTop: 4, marginEnd: 4 },
});
