import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ModalBox, type ModalBoxProps, type ModalRef } from '@/components/dialogs/ModalBox';

import { BottomSheet, type BottomSheetProps } from './BottomSheet';

/** What a box on the bottom edge leaves free above it. */
const TOP_MARGIN = 16;

interface Props
  extends
    Pick<BottomSheetProps, 'grip' | 'children'>,
    Pick<ModalBoxProps, 'style' | 'backdropColor' | 'backdropOpacity' | 'accessibilityLabel' | 'onClosed'> {
  ref: ModalRef;
}

/** A sheet on a backdrop. It opens over half the screen; its grip pulls it over all of it, or shut. */
export function BottomSheetModal({ grip, children, onClosed, ...box }: Props) {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [isExpanded, setIsExpanded] = useState(false);

  return (
    <ModalBox
      {...box}
      position="bottom"
      onClosed={() => {
        setIsExpanded(false);
        onClosed?.();
      }}
    >
      <BottomSheet
        heights={[height / 2, height - top - bottom - TOP_MARGIN]}
        isExpanded={isExpanded}
        onExpandedChange={setIsExpanded}
        onDismiss={() => box.ref.current?.close()}
        grip={grip}
        style={{ backgroundColor: 'transparent' }}
      >
        {children}
      </BottomSheet>
    </ModalBox>
  );
}
