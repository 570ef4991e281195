import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { IllustrationKey } from '@/theme/IllustrationNames';

import { AppModal } from './AppModal';
import { CloseButton } from './CloseButton';
import type { ModalHandle } from './ModalBox';
import { ModalScrollView } from './ModalScrollView';
import { useIsAtTop } from './useIsAtTop';

export interface InfoPopupHandle {
  openPopup(): void;
  closeModal(): void;
}

interface Props {
  ref: Ref<InfoPopupHandle>;
  textHeading?: string;
  renderCloseButton?: boolean;
  svg?: IllustrationKey;
  svgContainerStyle?: StyleProp<ViewStyle>;
  textTitle1?: string;
  textTitle1Style?: StyleProp<TextStyle>;
  /** In bold. */
  textTitle2?: string;
  /** In place of the usual button. */
  button?: ReactNode;
  buttonTitle?: string;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  /** The usual button has closed the pop-up. */
  onPress?: () => void;
}

/** A notice in the middle of the screen: a heading, a drawing, a text or two and one button. */
export function InfoPopup({
  ref,
  textHeading,
  renderCloseButton,
  svg,
  svgContainerStyle = styles.drawing,
  textTitle1,
  textTitle1Style = styles.text,
  textTitle2,
  button,
  buttonTitle,
  buttonContainerStyle = styles.button,
  buttonTextStyle,
  onPress,
}: Props) {
  const modal = useRef<ModalHandle>(null);
  const { isAtTop, scrollProps, reset } = useIsAtTop();
  const closeModal = () => modal.current?.close();
  useImperativeHandle(ref, () => ({ openPopup: () => modal.current?.open(), closeModal }));

  function confirm() {
    closeModal();
    onPress?.();
  }

  return (
    <AppModal
      ref={modal}
      backButtonClose
      backdropPressToClose
      swipeToClose={isAtTop}
      backdropColor={Theme.BLACK}
      accessibilityLabel={textHeading}
      style={styles.box}
      onClose={reset}
    >
      <View style={styles.header}>
        <AppText role="heading" type={TextType.MMEDIUM} style={styles.heading}>
          {textHeading}
        </AppText>
        {renderCloseButton && (
          <CloseButton size={15} color={Theme.BLACK} style={styles.close} onPress={closeModal} />
        )}
      </View>
      <ModalScrollView {...scrollProps} contentContainerStyle={styles.content}>
        {svg && (
          <IllustrationRenderer source={svg} width={150} height={150} containerStyle={svgContainerStyle} />
        )}
        <AppText style={textTitle1Style}>{textTitle1}</AppText>
        {!!textTitle2 && (
          <AppText type={TextType.BOLD} style={styles.text}>
            {textTitle2}
          </AppText>
        )}
        {button ?? (
          <AppButton
            buttonNeutral
            title={buttonTitle}
            containerStyle={buttonContainerStyle}
            textStyle={buttonTextStyle}
            onPress={confirm}
          />
        )}
      </ModalScrollView>
    </AppModal>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { borderRadius: 4 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 2,
    borderBottomColor: Theme.SUBMITTED_TAG,
  },
  heading: { flex: 1, margin: 16, color: Theme.MYSKILLMETRICTITLE },
  close: { marginEnd: 4 },
  content: { gap: 12, padding: 24 },
  drawing: { alignSelf: 'center' },
  text: { textAlign: 'center' },
  button: { minWidth: 128, minHeight: 40, marginTop: 8, borderRadius: 20, alignSelf: 'center' },
});
