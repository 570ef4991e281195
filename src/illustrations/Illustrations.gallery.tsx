/*
 * Lays out the registered drawings for viewing, each in a tile with its key beneath. The keys are
 * split by the longer side of their canvas into scenes and icons, and one more tile shows what
 * appears without a source. A stretched drawing has no natural proportions to show in a tile, so
 * `loginCurve` gets a full-width specimen instead.
 */
import { StyleSheet, View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { AppText, TextType } from '@/components/text/AppText';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { IllustrationKey } from '@/theme/IllustrationNames';

import { findDrawing, keysWithDrawings } from './findDrawing';
import { IllustrationRenderer } from './IllustrationRenderer';

/**
 * Measured in canvas units, not in the size shown: a canvas of 60.6 by 51.8 counts as an icon, one
 * of 78 by 139 as a scene.
 */
const LARGEST_ICON = 64;

/** White drawings, which need the brand colour behind them. */
const ON_BRAND: IllustrationKey[] = ['allModules', 'notification'];

/** Every drawing appears by itself, in the group of its size. */
export function IllustrationsGallery() {
  const keys = keysWithDrawings().filter((key) => findDrawing(key)?.size !== 'stretched');
  const isIcon = (key: IllustrationKey) => Math.max(...(findDrawing(key)?.canvas ?? [])) <= LARGEST_ICON;

  return (
    <>
      <Specimen title="Scenes" layout="row">
        {keys
          .filter((key) => !isIcon(key))
          .map((key) => (
            <Tile key={key} source={key} width={150} height={150} />
          ))}
      </Specimen>
      <Specimen title="Icons and symbols" layout="row">
        {keys.filter(isIcon).map((key) => (
          <Tile key={key} source={key} width={70} height={60} />
        ))}
        <Tile width={70} height={60} />
      </Specimen>
      <Specimen title="loginCurve, stretched to the screen" layout="bleed">
        <IllustrationRenderer source="loginCurve" width="100%" height={124} />
      </Specimen>
    </>
  );
}

function Tile({ source, width, height }: { source?: IllustrationKey; width: number; height: number }) {
  // The drawing shrinks to 24, but the frame keeps the tile's full size as its minimum, so the
  // brand colour shows as a wide patch around it.
  const isOnBrand = source && ON_BRAND.includes(source);
  return (
    <View style={styles.tile}>
      <IllustrationRenderer
        source={source}
        width={isOnBrand ? 24 : width}
        height={isOnBrand ? 24 : height}
        containerStyle={[styles.frame, { minWidth: width, minHeight: height }, isOnBrand && styles.brand]}
      />
      <AppText type={TextType.XSNORMAL}>{source ?? '(no source)'}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { minWidth: 96, alignItems: 'center', gap: 8 },
  frame: { alignItems: 'center', justifyContent: 'center' },
  brand: { borderRadius: 8, backgroundColor: CurrentTheme.Theme.PRIMARYCOLOR },
});
