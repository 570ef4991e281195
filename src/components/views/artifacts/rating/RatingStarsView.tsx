import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { MOST_STARS } from './reviews';

interface Props {
  rating: number;
  starSize?: number;
  /** Without it, a fraction fills the star that it reaches. */
  canHavePartialFilling?: boolean;
}

export const ratingInWords = (averageRating: number) =>
  stringTemplateParser(texts().artifact.ratingAction, { averageRating });

export function RatingStarsView({ rating, starSize = 24, canHavePartialFilling }: Props) {
  const gap = canHavePartialFilling ? 1 : 6;
  const stars = (filled: number) =>
    Array.from({ length: MOST_STARS }, (_, index) => (
      <View key={index} style={{ width: starSize + gap }}>
        <Glyph
          name={index < filled ? AppImages.rating : AppImages.ratingUnFilled}
          size={starSize}
          color={index < filled ? visibleAnywhere(Theme.WARNING) : Theme.GREY}
        />
      </View>
    ));

  return (
    <View accessible role="img" aria-label={ratingInWords(rating)} style={styles.row}>
      {stars(canHavePartialFilling ? 0 : rating)}
      {canHavePartialFilling && (
        <View
          testID="stars-clipped"
          style={[styles.row, styles.filling, { width: Math.min(rating, MOST_STARS) * (starSize + gap) }]}
        >
          {stars(rating)}
        </View>
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row' },
  filling: { position: 'absolute', top: 0, start: 0, overflow: 'hidden' },
});
