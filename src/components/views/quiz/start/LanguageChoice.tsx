import { useRef, useState } from 'react';

import { DropDownModal } from '@/components/dialogs/DropDownModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { ContentLanguageOption } from '@/components/views/activities/utils/contentLanguages';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  languages: ContentLanguageOption[];
  selectedLanguageId?: string;
  disabled: boolean;
  onChangeLanguage?: (language: ContentLanguageOption) => void;
}

export function LanguageChoice({ languages, selectedLanguageId, disabled, onChangeLanguage }: Props) {
  const { chooseYourLanguage } = texts().activity.quiz;
  const list = useRef<ModalHandle>(null);
  const picked = useRef<ContentLanguageOption>(undefined);
  const [isOpen, setIsOpen] = useState(false);
  const shown = languages.find(({ id }) => id === selectedLanguageId)?.label ?? texts().common.select;

  function open() {
    picked.current = undefined;
    setIsOpen(true);
    list.current?.open();
  }
  function pick(language: ContentLanguageOption) {
    picked.current = language;
    list.current?.close();
  }
  // Another language replaces this whole view, so the list goes first.
  function onClosed() {
    setIsOpen(false);
    if (picked.current && picked.current.id !== selectedLanguageId) onChangeLanguage?.(picked.current);
  }

  return (
    <>
      <AppTouchable
        aria-label={`${chooseYourLanguage}, ${shown}`}
        aria-expanded={isOpen}
        disabled={disabled}
        testID="quizLanguage"
        style={styles.field}
        onPress={open}
      >
        <AppText type={TextType.SEMIBOLD} numberOfLines={1} style={styles.text}>
          {shown}
        </AppText>
        <Glyph name={isOpen ? AppImages.upArrowSVG : AppImages.downArrowSVG} size={20} />
      </AppTouchable>
      <DropDownModal
        ref={list}
        data={languages}
        displayValueKey="label"
        activeId={selectedLanguageId}
        accessibilityLabel={chooseYourLanguage}
        backdropColor={Theme.BLACK}
        onItemSelect={pick}
        onClosed={onClosed}
      />
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  field: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.BORDER,
  },
  text: { flex: 1 },
});
