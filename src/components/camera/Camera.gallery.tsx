import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';
import { AppText } from '@/components/text/AppText';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { BarcodeScannerCamera } from './BarcodeScannerCamera';
import { FilmControls } from './FilmControls';
import { ScanFrame } from './ScanFrame';

export function CameraGallery() {
  const [isOpen, setIsOpen] = useState(false);
  const [code, setCode] = useState('No code read yet');

  return (
    <>
      <Specimen title="Reading codes">
        <AppButton
          title={isOpen ? 'Close the camera' : 'Open the camera'}
          onPress={() => setIsOpen(!isOpen)}
        />
        <AppText>{code}</AppText>
        {isOpen && (
          <View style={styles.room}>
            <BarcodeScannerCamera
              isBarcodeScanEnabled
              onBarcodeRead={({ type, data }) => setCode(`${type}: ${data}`)}
              onClose={() => setIsOpen(false)}
            />
          </View>
        )}
      </Specimen>
      <Specimen title="The frame for a face">
        <View style={styles.room}>
          <ScanFrame size={300} />
        </View>
      </Specimen>
      <Specimen title="Filming">
        <Film />
      </Specimen>
    </>
  );
}

function Film() {
  const [isFilming, setIsFilming] = useState(false);
  return (
    <View style={styles.room}>
      <FilmControls
        isReady
        isFilming={isFilming}
        passedMs={isFilming ? 12_000 : 0}
        limitMs={120_000}
        onStart={() => setIsFilming(true)}
        onStop={() => setIsFilming(false)}
        onSwitchCamera={() => {}}
        onClose={() => {}}
      />
    </View>
  );
}

const styles = StyleSheet.create({ room: { height: 360, backgroundColor: CurrentTheme.Theme.GREY } });
