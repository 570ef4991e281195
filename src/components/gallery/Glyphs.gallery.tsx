import { StyleSheet, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppText, TextType } from '@/components/text/AppText';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { type GlyphName, IconFontGlyphMap } from '@/theme/IconFontGlyphMap';

import { Specimen } from './Specimen';

const SIZES = [12, 16, 24, 32, 48];

export function GlyphsGallery() {
  const names = Object.keys(IconFontGlyphMap) as GlyphName[];
  return (
    <>
      <Specimen title="Sizes" layout="row">
        {SIZES.map((size) => (
          <Glyph key={size} name="certificate" size={size} color={CurrentTheme.Theme.PRIMARYCOLOR} />
        ))}
      </Specimen>
      <Specimen title={`All ${names.length} glyphs`} layout="row">
        {names.map((name) => (
          <View key={name} style={styles.cell}>
            <Glyph name={name} size={24} color={CurrentTheme.Theme.TEXTCOLOR} />
            <AppText type={TextType.XSNORMAL} numberOfLines={2} style={styles.name}>
              {name}
            </AppText>
          </View>
        ))}
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({
  cell: { width: 110, alignSelf: 'flex-start', alignItems: 'center', gap: 4 },
  name: { alignSelf: 'stretch', textAlign: 'center' },
});
