import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { GifAssets } from '@/components/motion/GifAssets';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { Lottie } from '@/platform/motion/Lottie';

import { RatingSheet } from './RatingSheet';

interface Props {
  ref: Ref<ModalHandle>;
  /** The heading. */
  info?: string;
  text?: string;
  buttonTitle?: string;
  /** Only its caller closes the sheet. */
  onPress?: () => void;
  onClosed?: () => void;
}

const CLOSES_AFTER_MS = 550;

/** Confirms that an assessment is finished. */
export function AssessmentSubmittedSheet({
  ref,
  info = '',
  text = '',
  buttonTitle = '',
  onPress,
  onClosed,
}: Props) {
  const sheet = useRef<ModalHandle>(null);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(ref, () => ({
    open() {
      clearTimeout(closing.current);
      closing.current = undefined;
      sheet.current?.open();
    },
    close() {
      closing.current ??= setTimeout(() => sheet.current?.close(), CLOSES_AFTER_MS);
    },
  }));
  useEffect(() => () => clearTimeout(closing.current), []);

  return (
    <RatingSheet ref={sheet} isHeld accessibilityLabel={info} onClosed={onClosed}>
      <View style={styles.content}>
        <Lottie source={GifAssets.AssessmentSubmitSuccess} autoPlay style={styles.picture} />
        <AppText role="heading" type={TextType.LBOLD} style={styles.centred}>
          {info}
        </AppText>
        <AppText style={styles.centred}>{text}</AppText>
        <AppButton
          buttonNeutral
          title={buttonTitle}
          containerStyle={styles.button}
          onPress={() => onPress?.()}
        />
      </View>
    </RatingSheet>
  );
}

const styles = AppStyleSheet.create({
  content: { gap: 8, paddingVertical: 24, paddingHorizontal: 16 },
  picture: { width: 210, height: 110, alignSelf: 'center' },
  centred: { textAlign: 'center' },
  button: { minHeight: 45, marginTop: 16, borderRadius: 8 },
});
