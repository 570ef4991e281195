import { ScrollView, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { CloseButton } from '@/components/dialogs/CloseButton';
import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { popUpStyles } from '@/components/views/home/popups/popUpStyles';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

interface Props {
  ref: ModalRef;
  /** The box is gone, and another may open. */
  onClosed?: () => void;
}

/** For a notification whose subject no longer exists. */
export function InvalidNotificationModal({ ref, onClosed }: Props) {
  const { video, mySkills, common } = texts();
  const close = () => ref.current?.close();

  return (
    <ModalBox
      ref={ref}
      accessibilityLabel={mySkills.notificationInvalid}
      backdropColor={CurrentTheme.Theme.MODAL_BACKDROP_COLOR}
      backdropOpacity={0.45}
      style={popUpStyles.smallBox}
      onClosed={onClosed}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={styles.drawing}>
          <IllustrationRenderer source={IllustrationNames.bellSvg} />
          <IllustrationRenderer source={IllustrationNames.warningTriangle} containerStyle={styles.warning} />
        </View>
        <AppText role="heading" type={TextType.XLBOLD} style={popUpStyles.title}>
          {video.oopsText}
        </AppText>
        <AppText style={popUpStyles.centred}>{mySkills.notificationInvalid}</AppText>
      </ScrollView>
      <AppButton buttonNeutral title={common.closeText} onPress={close} />
      <CloseButton size={16} style={styles.close} onPress={close} />
    </ModalBox>
  );
}

const styles = AppStyleSheet.create({
  content: { alignItems: 'center', gap: 4, paddingBottom: 8 },
  drawing: { marginBottom: 12 },
  warning: { position: 'absolute', bottom: 8, end: 0 },
  close: { position: 'absolute', top: 4, end: 4 },
});
