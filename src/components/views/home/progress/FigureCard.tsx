import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { GradientText } from '@/components/text/GradientText';
import { InfoTooltip } from '@/components/tooltip/InfoTooltip';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { type FigureTile, hasValue } from './Tile';
import { brandOnCard, tileStyle } from './tileLook';

interface Props {
  tile: FigureTile;
  navigation: Navigator;
  testID: string;
}

export function FigureCard({ tile, navigation, testID }: Props) {
  const { title, glyph, glyphSize = 30, routeName, params } = tile;
  const isCounted = hasValue(tile.value);
  const style = [tileStyle(), isCounted && styles.counted];
  const content = (
    <>
      {isCounted && <Value tile={tile} />}
      <View style={styles.caption}>
        <Glyph name={glyph} size={glyphSize} color={isCounted ? Theme.TEXTCOLORFOUR : brandOnCard} />
        <AppText
          type={TextType.SNORMAL}
          numberOfLines={2}
          style={[styles.title, !isCounted && styles.centred]}
        >
          {title}
        </AppText>
      </View>
    </>
  );

  if (!routeName) {
    return (
      <View testID={testID} style={style}>
        {content}
      </View>
    );
  }
  return (
    <AppTouchable
      testID={testID}
      style={style}
      onPress={() => navigateTo(navigation, routeName, { title, ...params })}
    >
      {content}
    </AppTouchable>
  );
}

function Value({ tile: { value, unit, isQualitative } }: { tile: FigureTile }) {
  if (isQualitative) {
    return (
      <AppText type={TextType.STHIN} numberOfLines={2} style={styles.word}>
        {value}
      </AppText>
    );
  }
  return (
    <View style={styles.figure}>
      <View style={styles.amount}>
        <GradientText type={TextType.XXXLBOLD}>{String(value)}</GradientText>
        {!!unit && (
          <AppText type={TextType.SBOLD} numberOfLines={1} style={styles.unit}>
            {unit}
          </AppText>
        )}
      </View>
      {!!unit && (
        <InfoTooltip
          text={texts().module.contentConsumedTooltipInfoText}
          color={Theme.BLACK}
          numberOfLines={5}
        />
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  counted: { justifyContent: 'space-between' },
  figure: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  amount: { flexShrink: 1, flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
  // On the figure's baseline.
  unit: { flexShrink: 1, marginBottom: 4.5 },
  word: { color: brandOnCard },
  // As high with one line as with two, so that the glyphs of a row stand level.
  caption: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1 },
  centred: { flexGrow: 1, textAlign: 'center' },
});
