import { View } from 'react-native';

import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AttachmentButton } from '@/components/views/media/list/AttachmentButton';
import { FileLine } from '@/components/views/media/list/FileLine';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { AppImages } from '@/theme/AppImages';

import { type CoachingFile, isShown } from '../attachments/CoachingFile';
import { glyphOfFile } from '../attachments/glyphOfFile';
import { useFileRemoval } from '../attachments/useFileRemoval';

interface Props {
  files: CoachingFile[];
  onRemove: (file: CoachingFile) => void;
  navigation: Navigator;
}

/** The files of the coaching, each with its way to the viewer and out of the list. */
export function CoachingAttachmentList({ files, onRemove, navigation }: Props) {
  const { askToRemove, confirmation } = useFileRemoval(onRemove);
  const attachments = files.filter(isShown);

  const open = (index: number) =>
    navigateTo(navigation, 'AttachmentView', {
      attachmentDetails: { attachments, isLocalFile: true, index },
    });

  return (
    <>
      {attachments.length > 0 && (
        <View style={styles.list}>
          {attachments.map((file, index) => (
            <AppView key={index} animate animation="bounceIn" duration={1000}>
              <FileLine name={file.fileName} glyph={glyphOfFile(file)} onPress={() => open(index)}>
                <AttachmentButton
                  action="deleteFile"
                  attachment={file}
                  glyph={AppImages.trash}
                  size={20}
                  onPress={() => askToRemove(file)}
                />
              </FileLine>
            </AppView>
          ))}
        </View>
      )}
      {confirmation}
    </>
  );
}

const styles = AppStyleSheet.create({ list: { gap: 8 } });
