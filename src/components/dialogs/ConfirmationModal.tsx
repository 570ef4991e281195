import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ChoiceButtons } from './ChoiceButtons';
import { CloseButton } from './CloseButton';
import { ModalBox, type ModalRef } from './ModalBox';
import { ModalScrollView } from './ModalScrollView';
import { modalShadow } from './modalShadow';
import { useIsAtTop } from './useIsAtTop';

interface ConfirmationModalProps {
  ref: ModalRef;
  title: string;
  message: string;
  cancelButtonText: string;
  submitButtonText: string;
  onCancel: (state: { isOpen: false }) => void;
  onSubmit: () => void;
  showClose?: boolean;
}

/** A confirmation on the bottom edge. Its two buttons don't close it: do so in their handlers. */
export const ConfirmationModal = memo(function ConfirmationModal(props: ConfirmationModalProps) {
  const { ref, title, message, showClose } = props;
  const { isAtTop, scrollProps, reset } = useIsAtTop();
  return (
    <ModalBox
      ref={ref}
      position="bottom"
      swipeToClose={isAtTop}
      backdropColor={Theme.WHITE}
      style={styles.sheet}
      accessibilityLabel={title}
      onClosed={reset}
    >
      <AppText role="heading" type={TextType.MSEMIBOLD} style={styles.title}>
        {title}
      </AppText>
      <ModalScrollView {...scrollProps} style={styles.message}>
        <AppText>{message}</AppText>
      </ModalScrollView>
      <ChoiceButtons
        textType={TextType.SEMIBOLD}
        negative={{ title: props.cancelButtonText, onPress: () => props.onCancel({ isOpen: false }) }}
        positive={{ title: props.submitButtonText, onPress: () => props.onSubmit() }}
      />
      {showClose && (
        <CloseButton
          size={15}
          color={Theme.BLACK}
          style={styles.close}
          onPress={() => ref.current?.close()}
        />
      )}
    </ModalBox>
  );
});

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  sheet: { ...modalShadow(), padding: 24, backgroundColor: Theme.WHITE },
  title: { marginEnd: 30, color: Theme.TEXTCOLORFIVE },
  message: { marginTop: 8, marginBottom: 24 },
  close: { position: 'absolute', top: 12, end: 8 },
});
