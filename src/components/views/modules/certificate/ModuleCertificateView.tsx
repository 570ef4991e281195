import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { AppButton, ButtonTypes } from '@/components/buttons/AppButton';
import { Glyph } from '@/components/images/Glyph';
import { SvgImage } from '@/components/images/SvgImage';
import { AppView, AppViewTypes } from '@/components/motion/AppView';
import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { goBack } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { useBack } from '@/platform/back/useBack';
import { AppImages } from '@/theme/AppImages';
import { brandOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { handleCertificate } from './handleCertificate';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    ModuleCertificateView: { moduleData?: { moduleId?: number } } | undefined;
  }
}

/** Congratulates the learner on a completed module, and fetches its certificate. */
export function ModuleCertificateView({ navigation, route }: ScreenProps<'ModuleCertificateView'>) {
  const [showSpinner, setShowSpinner] = useState(false);
  const { common, module } = texts();

  const close = () => goBack(navigation);
  useBack(() => {
    close();
    return true;
  });

  async function fetchCertificate() {
    setShowSpinner(true);
    await handleCertificate(route.params?.moduleData?.moduleId);
    setShowSpinner(false);
  }

  return (
    <AppView animate type={AppViewTypes.STACK_SCREEN} style={styles.screen}>
      <AppStatusBar androidBgColor={Theme.PRIMARYCOLOR} barStyle={BarStyle.LIGHT} />
      <SafeAreaView style={CommonStyles.flex}>
        <View style={CommonStyles.flex}>
          <ScrollView contentContainerStyle={styles.middle}>
            <SvgImage source={IllustrationNames.moduleCompletionVIEW} width={169} height={209} />
            <AppText style={styles.message}>{module.downloadCertificateMessage}</AppText>
            <AppButton
              buttonNeutral
              title={module.downloadCertificateText}
              numberOfLines={2}
              showSpinner={showSpinner}
              containerStyle={styles.download}
              textStyle={styles.downloadTitle}
              onPress={fetchCertificate}
            />
          </ScrollView>
          <AppTouchable aria-label={common.closeText} style={styles.close} onPress={close}>
            <Glyph name={AppImages.cancelSVG} size={20} color={onBrand} />
          </AppTouchable>
        </View>
        <AppButton
          buttonNeutral
          type={ButtonTypes.SUCCESS}
          title={module.goBack}
          textType={TextType.BOLD}
          containerStyle={styles.goBack}
          onPress={close}
        />
      </SafeAreaView>
    </AppView>
  );
}

const { Theme } = CurrentTheme;
const onBrand = whiteIfVisibleOn(Theme.PRIMARYCOLOR);

const styles = AppStyleSheet.create({
  screen: { backgroundColor: Theme.PRIMARYCOLOR },
  close: {
    position: 'absolute',
    top: 0,
    end: 4,
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
  middle: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingHorizontal: 10,
    paddingVertical: TOUCH_TARGET,
  },
  message: { color: onBrand, textAlign: 'center', lineHeight: 20 },
  // As wide with the spinner as with the title.
  download: { minWidth: 200, backgroundColor: Theme.WHITE },
  downloadTitle: { color: brandOn(Theme.WHITE) },
  goBack: { minHeight: 47, borderRadius: 0 },
});
