import { ScrollView, StyleSheet } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { ModalBox } from '@/components/dialogs/ModalBox';
import { AppText, TextType } from '@/components/text/AppText';
import type { InteractiveVideoModel } from '@/components/views/video/model/InteractiveVideoModel';
import { texts } from '@/language/texts';

interface Props {
  isOpen: boolean;
  activityDetails: InteractiveVideoModel;
  onClose: () => void;
}

const getInformationText = ({ isMandatory, isAudio }: InteractiveVideoModel) =>
  texts().video[
    `fastForwardInfoFor${isMandatory ? 'Mandatory' : 'NonMandatory'}${isAudio ? 'Audio' : 'Video'}Activity`
  ];

/** Says what skipping may cost. */
export function VideoInfoModal({ isOpen, activityDetails, onClose }: Props) {
  const { video, common } = texts();
  return (
    <ModalBox isOpen={isOpen} onClosed={onClose} accessibilityLabel={video.infoOption} style={styles.box}>
      <ScrollView bounces={false}>
        <AppText type={TextType.MNORMAL} style={styles.text}>
          {getInformationText(activityDetails)}
        </AppText>
      </ScrollView>
      <AppButton buttonNeutral title={common.okay} containerStyle={styles.button} onPress={() => onClose()} />
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  box: { maxWidth: 420, maxHeight: '80%', padding: 24, gap: 24 },
  text: { textAlign: 'center' },
  button: { minWidth: 120, alignSelf: 'center' },
});
