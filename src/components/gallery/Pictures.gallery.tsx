import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { pictures } from '@/theme/pictures';

import { Specimen } from './Specimen';

export function PicturesGallery() {
  return (
    <Specimen title="Built-in pictures, on grey so that the white ones show" layout="row">
      {Object.entries(pictures).map(([name, source]) => (
        <View key={name} style={styles.cell}>
          <View style={styles.frame}>
            <Image source={source} accessibilityLabel="" contentFit="scale-down" style={styles.picture} />
          </View>
          <AppText type={TextType.XSNORMAL} numberOfLines={1}>
            {name}
          </AppText>
        </View>
      ))}
    </Specimen>
  );
}

const styles = StyleSheet.create({
  cell: { width: 172, gap: 4 },
  frame: { height: 128, padding: 8, borderRadius: 4, backgroundColor: CurrentTheme.Theme.GREY },
  picture: { flex: 1 },
});
