import { type Ref, useImperativeHandle, useRef, useState } from 'react';

import { AppModal } from '@/components/dialogs/AppModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppLoader } from '@/components/motion/AppLoader';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { FeatureType, PageName, useAutomationIdGenerator } from '@/components/touch/automationIds';
import { AppConfig } from '@/core/AppConfig';
import { emptyFn } from '@/core/base/emptyFn';
import { changeCurrentLanguage } from '@/language/changeLanguage';
import { fetchMissingTexts } from '@/language/fetchLanguage';
import { texts } from '@/language/texts';
import { useLanguage } from '@/language/useLanguage';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { LanguageList } from './LanguageList';

interface Props {
  /** The code under the globe; that of the app's language unless told otherwise. */
  currentLanguage?: string;
  /** Opens and closes the list from outside. */
  ref?: Ref<ModalHandle>;
  /** After a change has finished. A change of direction restarts the app instead. */
  onChangeLanguage?: (key: string) => void;
  color?: string;
  hideIcon?: boolean;
  /** A language picked on the organisation sign-in replaces the user's preference on the server. */
  isOrganizationLogin?: boolean;
}

/** The globe of the sign-in screens and its list of languages; nothing where English is the only one. */
export function LanguageSwitcher({
  currentLanguage,
  ref,
  onChangeLanguage,
  color = whiteIfVisibleOn(CurrentTheme.Theme.PRIMARYCOLOR),
  hideIcon,
  isOrganizationLogin,
}: Props) {
  const languageKey = useLanguage();
  const generateAutomationId = useAutomationIdGenerator(FeatureType.LOGIN, PageName.LOGIN_VIEW);
  const list = useRef<ModalHandle>(null);
  // The loader's text is fixed at the pick, so that it doesn't change language half way.
  const [loaderText, setLoaderText] = useState<string>();
  const isChanging = useRef(false);

  const open = () => {
    if (!isChanging.current) setLoaderText(undefined);
    list.current?.open();
  };
  const close = () => list.current?.close();
  useImperativeHandle(ref, () => ({ open, close }));

  async function choose(key: string) {
    if (key === languageKey) {
      // Its texts may have got lost on a bad line: whoever picks it once more is waiting for them.
      fetchMissingTexts().catch(emptyFn);
      return close();
    }
    isChanging.current = true;
    setLoaderText(texts().loadingMask.changeLanguage);
    try {
      await changeCurrentLanguage(key, { isOrganizationLogin });
      onChangeLanguage?.(key);
    } catch {
      showNotice({ text: texts().common.alert.somethingWentWrong, color: 'ALERT' });
    }
    isChanging.current = false;
    // The loader stays while the box fades; the rows come back when it opens again.
    close();
  }

  if (!AppConfig.canSupportVariableLanguages) return null;
  const code = (currentLanguage ?? languageKey).toUpperCase();

  return (
    <>
      {!hideIcon && (
        <AppTouchable
          aria-label={`${texts().drawer.changeLanguage}, ${code}`}
          uniqueId="1706001365521"
          generateAutomationId={generateAutomationId}
          borderLessRipple
          style={styles.globe}
          onPress={open}
        >
          <Glyph name={AppImages.globe} size={20} color={color} />
          <AppText type={TextType.SNORMAL} style={{ color }}>
            {code}
          </AppText>
        </AppTouchable>
      )}
      <AppModal
        ref={list}
        accessibilityLabel={texts().common.languages}
        backButtonClose
        backdropPressToClose
        backdropColor={CurrentTheme.Theme.BLACK}
        style={styles.box}
      >
        {loaderText === undefined ? (
          <LanguageList currentKey={languageKey} onChoose={choose} />
        ) : (
          <AppLoader size="small" text={loaderText} style={styles.loader} />
        )}
      </AppModal>
    </>
  );
}

const styles = AppStyleSheet.create({
  globe: { minWidth: TOUCH_TARGET, minHeight: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
  box: { width: 200, maxHeight: '90%', overflow: 'hidden' },
  loader: { minHeight: 100, backgroundColor: CurrentTheme.Theme.WHITE },
});
