import { useState } from 'react';

import { AppButton } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';
import { TextType } from '@/components/text/AppText';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { GradientBar } from './GradientBar';
import { ProgressBar } from './ProgressBar';
import { ProgressIndicator, ProgressIndicatorType } from './ProgressIndicator';

const VALUES = [0, 1, 42, 75, 99, 100];

export function ProgressGallery() {
  const [step, setStep] = useState(2);
  const { PRIMARYCOLOR } = CurrentTheme.Theme;

  return (
    <>
      <Specimen title="Rings" layout="row">
        {[...VALUES, 120].map((value) => (
          <ProgressIndicator key={value} progress={value} />
        ))}
        <ProgressIndicator progress={100} showsTick={false} />
      </Specimen>

      <Specimen title="Without the value" layout="row">
        {VALUES.map((value) => (
          <ProgressIndicator key={value} progress={value} showProgressValue={false} />
        ))}
      </Specimen>

      <Specimen title="ProgressBar">
        {VALUES.map((value) => (
          <ProgressBar key={value} percent={value} />
        ))}
      </Specimen>

      <Specimen title="GradientBar">
        {[0, 42, 100].map((value) => (
          <GradientBar key={value} percent={value} accessibilityLabel="Uploading" />
        ))}
      </Specimen>

      <Specimen title="Pies" layout="row">
        {VALUES.map((value) => (
          <ProgressIndicator key={value} type={ProgressIndicatorType.PIE} progress={value} />
        ))}
        <ProgressIndicator type={ProgressIndicatorType.PIE} progress={30} size={20} />
      </Specimen>

      <Specimen title="A ring glides to its new value" layout="row">
        <ProgressIndicator
          progress={(step % 6) * 20}
          size={88}
          thickness={7}
          textSize={TextType.LBOLD}
          iconSize={48}
          filledColor={PRIMARYCOLOR}
          iconColor={PRIMARYCOLOR}
        />
        <AppButton buttonNeutral title="Advance" onPress={() => setStep(step + 1)} />
      </Specimen>
    </>
  );
}
