import { StyleSheet, View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { AppText, TextType } from '@/components/text/AppText';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { contactSheets, type SheetName } from './contactSheets';
import { captionOf, type Sample } from './Sample';

/** A family's drawings, each as its screen asks for it. */
export function ContactSheet({ family }: { family: SheetName }) {
  return (
    <Specimen title={family} layout="row">
      {contactSheets[family].map((sample, index) => (
        <Tile key={index} sample={sample} />
      ))}
    </Specimen>
  );
}

function Tile({ sample }: { sample: Sample }) {
  const { source, width, height, fill, stroke, style, band, isMirrored } = sample;
  const backgroundColor = sample.ground ?? CurrentTheme.Theme.WHITE;
  return (
    <View style={styles.tile}>
      <View
        style={[
          styles.ground,
          { backgroundColor },
          band === undefined ? styles.padded : [styles.band, { height: band }],
        ]}
      >
        <IllustrationRenderer
          {...{ source, width, height, fill, stroke, style }}
          containerStyle={isMirrored && styles.mirrored}
        />
      </View>
      <AppText type={TextType.XSNORMAL}>{captionOf(sample)}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: 4 },
  ground: { minWidth: 64, minHeight: 64, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  padded: { padding: 8 },
  band: { minWidth: 140, minHeight: 0, overflow: 'hidden' },
  mirrored: { transform: [{ scaleX: -1 }] },
});
