import { Fragment } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Where the newcomer stands among the three steps. */
export function OnboardingStepProgress({ step }: { step: 1 | 2 | 3 }) {
  const { roleSelection, skillSelection, avatarSetup } = texts().lxpOnboarding;
  return (
    <View style={[CommonStyles.readingColumn, styles.row]}>
      {[roleSelection, skillSelection, avatarSetup].map((name, index) => {
        const id = index + 1;
        return (
          <Fragment key={id}>
            {index > 0 && <View style={styles.line} />}
            <View accessible aria-current={id === step ? 'step' : undefined} style={styles.step}>
              <StepMark id={id} step={step} />
              <AppText type={TextType.XSNORMAL} numberOfLines={2} style={styles.name}>
                {name}
              </AppText>
            </View>
          </Fragment>
        );
      })}
    </View>
  );
}

function StepMark({ id, step }: { id: number; step: number }) {
  // Drawn, because not every device has the "✅" in its fonts.
  if (id < step) return <Glyph name={AppImages.checkboxsqaure_filled} size={18} color={Theme.SUCCESS} />;
  const isCurrent = id === step;
  return (
    <View style={[styles.box, isCurrent && styles.currentBox]}>
      <AppText
        type={TextType.XSBOLD}
        allowFontScaling={false}
        style={[styles.number, isCurrent && styles.currentNumber]}
      >
        {id}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
    paddingBottom: 8,
  },
  step: { flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 1 },
  name: { flexShrink: 1, color: Theme.COREGREY2 },
  line: { height: 2, flexGrow: 1, minWidth: 8, maxWidth: 48, backgroundColor: Theme.LIGHTGREY2 },
  box: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.LIGHTGREY2,
    backgroundColor: Theme.WHITE,
  },
  currentBox: { borderColor: Theme.PRIMARYCOLOR, backgroundColor: Theme.PRIMARYCOLOR },
  number: { color: Theme.LIGHTGREY3 },
  currentNumber: { color: whiteIfVisibleOn(Theme.PRIMARYCOLOR) },
});
