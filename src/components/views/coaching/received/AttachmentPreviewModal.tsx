import { type Ref, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import { AppModal } from '@/components/dialogs/AppModal';
import { CloseButton } from '@/components/dialogs/CloseButton';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { ModalScrollView } from '@/components/dialogs/ModalScrollView';
import { useIsAtTop } from '@/components/dialogs/useIsAtTop';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { CoachingFile } from '@/components/views/coaching/attachments/CoachingFile';
import { glyphOfFile } from '@/components/views/coaching/attachments/glyphOfFile';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  ref: Ref<ModalHandle>;
  files: readonly CoachingFile[];
  onOpenFile: (index: number, onGoBack: () => void) => void;
}

/** A coaching's files. It steps aside for the viewer, and comes back after it. */
export function AttachmentPreviewModal({ ref, files, onOpenFile }: Props) {
  const modal = useRef<ModalHandle>(null);
  const chosen = useRef<number>(undefined);
  const { isAtTop, scrollProps, reset } = useIsAtTop();
  const open = () => modal.current?.open();
  const close = () => modal.current?.close();
  useImperativeHandle(ref, () => ({ open, close }));

  function choose(index: number) {
    chosen.current = index;
    close();
  }

  function leave() {
    reset();
    // The viewer can't open before the modal has gone.
    if (chosen.current !== undefined) onOpenFile(chosen.current, open);
    chosen.current = undefined;
  }

  const title = texts().module.viewAttachmentText;
  return (
    <AppModal
      ref={modal}
      swipeToClose={isAtTop}
      backButtonClose
      backdropPressToClose
      backdropColor={Theme.BLACK}
      accessibilityLabel={title}
      style={styles.box}
      onClose={leave}
    >
      <View style={styles.header}>
        <AppText role="heading" type={TextType.MBOLD} style={CommonStyles.flex}>
          {title}
        </AppText>
        <CloseButton onPress={close} />
      </View>
      <ModalScrollView {...scrollProps} contentContainerStyle={styles.list}>
        {files.map((file, index) => (
          <AppTouchable key={index} style={styles.row} onPress={() => choose(index)}>
            <Glyph name={glyphOfFile(file)} size={20} />
            <AppText numberOfLines={1} ellipsizeMode="middle" style={CommonStyles.flex}>
              {file.fileName}
            </AppText>
            <Glyph name={AppImages.showSVG} size={20} />
          </AppTouchable>
        ))}
      </ModalScrollView>
    </AppModal>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { width: '88%', maxHeight: '85%', borderRadius: 8 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 16,
    paddingEnd: 4,
    borderBottomWidth: AppStyleSheet.hairlineWidth,
    borderBottomColor: Theme.PALEGREY,
  },
  list: { gap: 8, padding: 16 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: Theme.ATTACHMENT_ITEM_BG,
  },
});
