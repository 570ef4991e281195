import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { emptyFn } from '@/core/base/emptyFn';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { UpdateCard } from './UpdateCard';
import { useCodePushUpdate } from './useCodePushUpdate';

const CARDS = {
  Optional: { onLater: emptyFn },
  Mandatory: {},
  Downloading: { percentage: 30 },
};

export function UpdatesGallery() {
  const { checkForCodePushUpdate, updateModal } = useCodePushUpdate();
  return (
    <>
      <Specimen title="What the update service has (the sandbox's order publishUpdate)" layout="row">
        <AppButton buttonNeutral title="Check for an update" onPress={() => checkForCodePushUpdate(true)} />
        {updateModal}
      </Specimen>

      {Object.entries(CARDS).map(([title, card]) => (
        <Specimen key={title} title={title} layout="bleed">
          <View style={styles.box}>
            <UpdateCard {...card} onUpdate={emptyFn} />
          </View>
        </Specimen>
      ))}
    </>
  );
}

const { BORDER2, WHITE } = CurrentTheme.Theme;

const styles = AppStyleSheet.create({
  box: {
    alignSelf: 'center',
    width: '80%',
    borderRadius: 12,
    borderWidth: 1,
    borderColor: BORDER2,
    backgroundColor: WHITE,
  },
});
