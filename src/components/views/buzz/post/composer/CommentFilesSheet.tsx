import { useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppAlert } from '@/components/dialogs/AppAlert';
import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';

import type { DraftFile } from './useCommentFiles';

interface Props {
  ref: ModalRef;
  files: DraftFile[];
  onRemove: (file: DraftFile) => void;
  /** Once the sheet is gone. */
  onAddAnother: () => void;
}

/** The files from one source. */
export function CommentFilesSheet({ ref, files, onRemove, onAddAnother }: Props) {
  const wantsAnother = useRef(false);
  const close = () => ref.current?.close();

  const isEmpty = files.length === 0;
  useEffect(() => {
    if (isEmpty) ref.current?.close();
  }, [isEmpty, ref]);

  function askToRemove(file: DraftFile) {
    const { common, buzz } = texts();
    AppAlert.show({
      title: common.alert.deleteConfirmationText,
      message: buzz.alert.deleteAttachmentText,
      positiveText: common.noText,
      negativeText: common.yesText,
      onNegative: () => onRemove(file),
    });
  }

  function finish() {
    if (wantsAnother.current) onAddAnother();
    wantsAnother.current = false;
  }

  return (
    <ModalBox
      ref={ref}
      position="bottom"
      accessibilityLabel={texts().common.attachment_n}
      style={styles.sheet}
      onClosed={finish}
    >
      <ScrollView bounces={false} style={styles.list}>
        {files.map((file, index) => (
          <View key={`${index} ${file.uri}`} style={styles.row}>
            <AppText numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
              {`${index + 1}. ${file.fileName}`}
            </AppText>
            <AppTouchable
              borderLessRipple
              aria-label={`${texts().common.deleteText} ${file.fileName}`}
              style={styles.trash}
              onPress={() => askToRemove(file)}
            >
              <Glyph name={AppImages.trash} size={18} />
            </AppTouchable>
          </View>
        ))}
      </ScrollView>
      <AppButton
        buttonNeutral
        textUppercase
        title={texts().buzz.addAnotherOne}
        onPress={() => {
          wantsAnother.current = true;
          close();
        }}
      />
    </ModalBox>
  );
}

const styles = AppStyleSheet.create({
  sheet: { height: 250, padding: 16, gap: 12 },
  list: { flex: 1, alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  trash: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});
