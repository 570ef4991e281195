import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { useLatestCallback } from '@/core/base/useLatestCallback';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ModalBox, type ModalBoxProps, type ModalHandle } from './ModalBox';
import { modalShadow } from './modalShadow';

interface AppModalProps extends Pick<
  ModalBoxProps,
  | 'ref'
  | 'children'
  | 'style'
  | 'position'
  | 'swipeToClose'
  | 'backButtonClose'
  | 'backdropPressToClose'
  | 'backdropColor'
  | 'backdropOpacity'
  | 'accessibilityLabel'
> {
  onOpen?: () => void;
  /** The modal is gone, whoever closed it. */
  onClose?: () => void;
}

/** The general modal. Its caller opens and closes it through `ref`; the user only in the ways switched on. */
export function AppModal({
  ref,
  style,
  backButtonClose = false,
  backdropPressToClose = false,
  backdropColor = CurrentTheme.Theme.WHITE,
  onOpen,
  onClose,
  ...settings
}: AppModalProps) {
  const box = useRef<ModalHandle>(null);
  const open = useLatestCallback(() => {
    box.current?.open();
    onOpen?.();
  });
  useImperativeHandle(ref, () => ({ open, close: () => box.current?.close() }), [open]);

  // A shadow would outline a box that is meant to be invisible, such as one around a loader.
  const isTransparent = StyleSheet.flatten(style)?.backgroundColor === 'transparent';

  return (
    <ModalBox
      {...settings}
      ref={box}
      testID="appModal"
      style={[!isTransparent && modalShadow(), style]}
      backButtonClose={backButtonClose}
      backdropPressToClose={backdropPressToClose}
      backdropColor={backdropColor}
      onClosed={onClose}
    />
  );
}
