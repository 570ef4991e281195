import { useRef } from 'react';
import { View } from 'react-native';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { leaveOnboarding, type MainStack, reportStep } from './leaveOnboarding';
import { OnboardingSkipDialog } from './OnboardingSkipDialog';

interface Props {
  title: string;
  titleBrief?: string;
  description: string;
  stepId: 1 | 2 | 3;
  navigation: MainStack;
  /** What skipping means, for the dialog. */
  skipDescription: string;
}

/** What a step is about, and the way out of the whole onboarding. */
export function OnboardingStepHeader(props: Props) {
  const dialog = useRef<ModalHandle>(null);

  function skipAll() {
    reportStep({ stepId: props.stepId, skip: true, userAction: '' });
    leaveOnboarding(props.navigation);
  }

  return (
    <View style={styles.header}>
      <View style={styles.titleRow}>
        <AppText role="heading" type={TextType.XLBOLD} style={styles.title}>
          {props.title}
        </AppText>
        <AppTouchable
          borderLessRipple
          aria-label={texts().lxpOnboarding.skipAndGoToLanding}
          style={[CommonStyles.topBarButtonContainer, styles.home]}
          onPress={() => dialog.current?.open()}
        >
          <Glyph name={AppImages.homeUnFilled} size={20} color={CurrentTheme.Theme.COREGREY2} />
        </AppTouchable>
      </View>
      {!!props.titleBrief && <AppText type={TextType.MSEMIBOLD}>{props.titleBrief}</AppText>}
      <AppText numberOfLines={4} style={styles.description}>
        {props.description}
      </AppText>
      <OnboardingSkipDialog ref={dialog} description={props.skipDescription} onConfirm={skipAll} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  header: { gap: 4 },
  titleRow: { flexDirection: 'row', alignItems: 'flex-start' },
  title: { flex: 1, paddingVertical: 8 },
  home: { marginEnd: -12 },
  description: { color: CurrentTheme.Theme.COREGREY2 },
});
