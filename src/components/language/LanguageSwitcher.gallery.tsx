/*
 * Shows the language switcher on two backgrounds and without its globe, next to a text that tells
 * whether a switch has worked. The switchers aren't given any handler.
 */
import { useRef } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Specimen } from '@/components/gallery/Specimen';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { useLanguage } from '@/language/useLanguage';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { LanguageSwitcher } from './LanguageSwitcher';

export function LanguageSwitcherGallery() {
  // The result isn't needed, but the call has to stay a hook at the top. The last specimen reads
  // `texts()` while rendering, so it shows another language only when this component renders
  // again.
  useLanguage();
  // Without its globe the switcher offers nothing to press, so the button opens its list through
  // this handle.
  const list = useRef<ModalHandle>(null);

  return (
    <>
      <Specimen title="On the brand colour, and tinted on the page" layout="row">
        <View style={styles.brand}>
          <LanguageSwitcher />
        </View>
        <LanguageSwitcher color={CurrentTheme.Theme.PRIMARYCOLOR} />
      </Specimen>
      <Specimen title="Without its globe, opened by its owner" layout="row">
        <AppButton title="Open the list" onPress={() => list.current?.open()} />
        <LanguageSwitcher hideIcon ref={list} />
      </Specimen>
      <Specimen title="A text of the current language">
        <AppText>{texts().common.inputPlaceholder}</AppText>
      </Specimen>
    </>
  );
}

const styles = AppStyleSheet.create({
  brand: { padding: 8, borderRadius: 4, backgroundColor: CurrentTheme.Theme.PRIMARYCOLOR },
});
