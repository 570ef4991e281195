import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { SvgImage } from '@/components/images/SvgImage';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { type IllustrationKey, IllustrationNames } from '@/theme/IllustrationNames';

interface Props {
  text: string;
  drawing?: IllustrationKey;
  onRetry?: () => void;
  /** In place of tiles: the sentence and the button side by side, without a drawing. */
  isLow?: boolean;
}

/** A sentence in place of a widget's cards, and as high as they are. */
export function WidgetMessage({ text, drawing = IllustrationNames.pugVIEW, onRetry, isLow }: Props) {
  return (
    <View style={outlines.list}>
      <View style={[outlines.card, outlines.place, styles.card, isLow && styles.low]}>
        {!isLow && <SvgImage source={drawing} width={96} height={96} />}
        <AppText style={isLow ? styles.lowText : styles.text}>{text}</AppText>
        {onRetry && (
          <AppButton
            buttonNeutral
            title={texts().common.tryAgainText}
            textType={TextType.SEMIBOLD}
            onPress={() => onRetry()}
          />
        )}
      </View>
    </View>
  );
}

const styles = AppStyleSheet.create({
  card: {
    minHeight: outlines.tall.height,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 16,
  },
  low: { minHeight: outlines.tile.minHeight, flexDirection: 'row' },
  lowText: { flex: 1 },
  text: { maxWidth: 280, textAlign: 'center', color: CurrentTheme.Theme.TEXTCOLOR },
});
