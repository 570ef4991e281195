import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ratingInWords } from './RatingStarsView';
import { MOST_STARS } from './reviews';

interface Props {
  rating: number;
  disabled: boolean;
  onChange: (rating: number) => void;
}

const STARS = Array.from({ length: MOST_STARS }, (_, index) => index + 1);

export function StarPicker({ rating, disabled, onChange }: Props) {
  return (
    <View role="radiogroup" aria-label={texts().artifact.giveYourRating} style={styles.row}>
      {STARS.map((star) => (
        <AppTouchable
          key={star}
          touchableNeutral
          role="radio"
          aria-checked={star === rating}
          aria-label={ratingInWords(star)}
          testID={`star-${star}`}
          disabled={disabled}
          style={styles.star}
          onPress={() => onChange(star)}
        >
          {star <= rating ? (
            <AppView key={rating} animate={!disabled} animation="pulse" duration={300}>
              <Glyph name={AppImages.rating} size={30} color={Theme.WARNING} />
            </AppView>
          ) : (
            <Glyph name={AppImages.ratingUnFilled} size={30} color={Theme.BLACK} />
          )}
        </AppTouchable>
      ))}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  star: { flexShrink: 1, width: 46, height: 46, alignItems: 'center', justifyContent: 'center' },
});
