import { useState } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';
import { showNotice } from '@/components/notice/showNotice';
import { useOrientationHelper } from '@/components/screen/OrientationHelper';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';

import { AppErrorView } from './AppErrorView';

export function ErrorsGallery() {
  const { orientation } = useOrientationHelper();
  return (
    <>
      <Specimen title="The error boundary" layout="bleed">
        <View style={styles.area}>
          <AppErrorView onError={() => showNotice({ text: 'Dismissed' })}>
            <Failures />
          </AppErrorView>
        </View>
      </Specimen>
      <Specimen title="Orientation">
        <AppText>{orientation}</AppText>
      </Specimen>
    </>
  );
}

function fail(where: string): never {
  throw new Error(`A practice failure ${where}`);
}

function Failures() {
  const [isBroken, setIsBroken] = useState(false);
  if (isBroken) fail('while drawing');

  return (
    <View style={styles.failures}>
      <AppText>These two bring the error screen (the press only in a production build).</AppText>
      <AppButton title="Fail while drawing" onPress={() => setIsBroken(true)} />
      <AppButton title="Fail in a press" onPress={() => fail('in a press')} />
      <AppText>These two are only logged.</AppText>
      <AppButton title="Fail in a timer" onPress={() => setTimeout(() => fail('in a timer'))} />
      <AppButton title="Fail in a promise" onPress={() => Promise.resolve('in a promise').then(fail)} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  area: { minHeight: 420 },
  failures: { paddingHorizontal: 16, gap: 12 },
});
