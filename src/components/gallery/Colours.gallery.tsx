import { StyleSheet, View } from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';
import { BaseColors } from '@/theme/BaseColors';
import { clientColorSet } from '@/theme/clientColorSet';
import { ClientColorSets } from '@/theme/ClientColorSets';
import { CurrentTheme } from '@/theme/CurrentTheme';
import * as featureColors from '@/theme/featureColors';

import { Specimen } from './Specimen';

type Paint = string | readonly string[];

export function ColoursGallery() {
  const name = CurrentTheme.colorSetName;
  const groups = { [name]: clientColorSet(ClientColorSets[name]), BaseColors, ...featureColors };
  const paints: [string, Paint][] = Object.entries(CurrentTheme.Theme);

  return (
    <>
      {Object.entries(groups).map(([title, group]) => (
        <Specimen key={title} title={title} layout="row">
          {paints
            .filter(([key]) => key in group)
            .map(([key, paint]) => (
              <Swatch key={key} name={key} colors={[paint].flat()} />
            ))}
        </Specimen>
      ))}
    </>
  );
}

/** A colour, or the colours of a gradient, on white and on the brand colour. */
function Swatch({ name, colors }: { name: string; colors: string[] }) {
  const { WHITE, PRIMARYCOLOR } = CurrentTheme.Theme;
  return (
    <View style={styles.swatch}>
      <View style={styles.grounds}>
        {[WHITE, PRIMARYCOLOR].map((ground) => (
          <View key={ground} style={[styles.ground, { backgroundColor: ground }]}>
            {colors.map((color, index) => (
              <View key={index} style={[styles.color, { backgroundColor: color }]} />
            ))}
          </View>
        ))}
      </View>
      <AppText type={TextType.XSBOLD} numberOfLines={1} ellipsizeMode="middle">
        {name}
      </AppText>
      <AppText type={TextType.XSNORMAL} numberOfLines={1}>
        {colors.join(' ')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  swatch: { width: 172 },
  grounds: {
    flexDirection: 'row',
    marginBottom: 4,
    overflow: 'hidden',
    borderRadius: 4,
    borderWidth: 1,
    borderColor: CurrentTheme.Theme.BORDER2,
  },
  ground: { flex: 1, flexDirection: 'row', padding: 8 },
  color: { flex: 1, height: 24 },
});
