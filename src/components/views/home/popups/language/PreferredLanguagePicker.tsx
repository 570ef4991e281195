import { useState } from 'react';

import { AppModal } from '@/components/dialogs/AppModal';
import { useIsAtTop } from '@/components/dialogs/useIsAtTop';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { BACKDROP_COLOR, popUpStyles } from '@/components/views/home/popups/popUpStyles';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { ifUserStays, type Navigator, replaceWith } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { changeCurrentLanguage, updateLanguage } from '@/language/changeLanguage';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';
import type { DeclaredPieces } from '@/navigation/slots';

import { LanguageForm } from './LanguageForm';

/** Asks for the learner's language. The initial one is left only by saving, so that the server learns it. */
export function PreferredLanguagePicker({
  ref,
  navigation,
  isInitialLanguagePicker = false,
  onClose,
}: DeclaredPieces['PreferredLanguagePicker']) {
  const [isSaving, setSaving] = useState(false);
  const { isAtTop, scrollProps, reset } = useIsAtTop();
  const mayLeave = !isInitialLanguagePicker && !isSaving;

  async function save(key: string) {
    if (!isInitialLanguagePicker && key === CurrentLanguage.languageKey) return onClose();
    setSaving(true);
    const home = ifUserStays(navigation);
    try {
      await updateLanguage(key);
      await changeCurrentLanguage(key);
      signInAgain(home);
      onClose();
    } catch {
      showNotice({ text: texts().common.alert.somethingWentWrong, color: 'ALERT' });
      // It has no other way out, and asks again next time.
      if (isInitialLanguagePicker) onClose();
    }
    setSaving(false);
  }

  /**
   * The organisation's terms and settings come with the sign-in, in the user's language. It closes every screen: whoever
   * has opened a quiz or a class meanwhile gets them at the next start.
   */
  function signInAgain(home: Navigator) {
    // Such an organisation has no token stored on the device.
    const refreshToken = ApplicationConfiguration.forceRelogin && AppConfig.getAppUser()?.refreshToken;
    replaceWith(home, RouteNames.LOGIN_VIEW, {
      isAutoLogin: true,
      ...(refreshToken && { refreshToken }),
    });
  }

  return (
    <AppModal
      ref={ref}
      accessibilityLabel={texts().preferredLanguagePicker.title}
      backButtonClose={mayLeave}
      backdropPressToClose={mayLeave}
      swipeToClose={mayLeave && isAtTop}
      backdropColor={BACKDROP_COLOR}
      style={[popUpStyles.largeBox, styles.box]}
      onClose={reset}
    >
      <LanguageForm isSaving={isSaving} scrollProps={scrollProps} onSave={save} />
    </AppModal>
  );
}

// A height of its own, so that the box stands still while the search shortens the list.
const styles = AppStyleSheet.create({ box: { height: 660 } });
