import { type Ref, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import { ModalBox, type ModalHandle } from '@/components/dialogs/ModalBox';
import { ModalScrollView } from '@/components/dialogs/ModalScrollView';
import { modalShadow } from '@/components/dialogs/modalShadow';
import { useIsAtTop } from '@/components/dialogs/useIsAtTop';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

import { getSupportedFormatsInfo } from '../attachment/supportedFormats';

export interface AttachmentOption {
  name: string;
  icon: GlyphName;
  /** Shown after the name when above 0. */
  count?: number;
  /** Called once the sheet is gone, so it may open a picker or another sheet at once. */
  onPress: () => void;
}

export interface AttachmentOptionsSheetHandle {
  openModal(): void;
  closeModal(): void;
}

interface Props {
  ref: Ref<AttachmentOptionsSheetHandle>;
  options: AttachmentOption[];
  allowedFileTypes?: readonly string[];
  /** Names the allowed formats above the rows. */
  isUploadRestrictionEnabled?: boolean;
}

export function AttachmentOptionsSheet({
  ref,
  options,
  allowedFileTypes,
  isUploadRestrictionEnabled,
}: Props) {
  const box = useRef<ModalHandle>(null);
  const chosen = useRef<AttachmentOption>(undefined);
  const list = useIsAtTop();
  const closeModal = () => box.current?.close();
  useImperativeHandle(ref, () => ({ openModal: () => box.current?.open(), closeModal }), []);

  function choose(option: AttachmentOption) {
    chosen.current = option;
    closeModal();
  }

  function carryOut() {
    const option = chosen.current;
    chosen.current = undefined;
    list.reset();
    option?.onPress();
  }

  return (
    <ModalBox
      ref={box}
      position="bottom"
      swipeToClose={list.isAtTop}
      backdropColor={Theme.WHITE}
      backdropOpacity={0.2}
      style={styles.sheet}
      onClosed={carryOut}
    >
      {/* It scrolls only on a phone that lies on its side. */}
      <ModalScrollView {...list.scrollProps} style={styles.list}>
        {isUploadRestrictionEnabled && (
          <View style={styles.formats}>
            <Glyph name={AppImages.info1} size={18} />
            <AppText type={TextType.SNORMAL} style={styles.words}>
              {getSupportedFormatsInfo(allowedFileTypes)}
            </AppText>
          </View>
        )}
        {options.map((option, index) => (
          <AppTouchable
            key={option.name}
            highlight
            style={[styles.option, index > 0 && styles.separated]}
            onPress={() => choose(option)}
          >
            <Glyph name={option.icon} size={24} />
            <AppText type={TextType.SEMIBOLD} style={styles.words}>
              {option.count ? `${option.name} (${option.count})` : option.name}
            </AppText>
          </AppTouchable>
        ))}
      </ModalScrollView>
    </ModalBox>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  sheet: { maxWidth: 500, ...modalShadow() },
  list: { flexGrow: 0, borderTopStartRadius: 20, borderTopEndRadius: 20 },
  formats: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 16,
    marginHorizontal: 16,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: Theme.BORDER2,
    borderRadius: 8,
  },
  option: { minHeight: 70, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 24 },
  separated: { borderTopWidth: 1, borderTopColor: Theme.BORDER6 },
  words: { flex: 1 },
});
