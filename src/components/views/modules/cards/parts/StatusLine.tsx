import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import type { CardStatus } from '@/components/views/modules/cards/CardStatus';
import type { LiveStatus } from '@/components/views/modules/cards/liveStatus';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { chip as chipSize } from './CardTags';
import { Dot } from './Dot';
import { DottedDate } from './DottedDate';
import { lineStyles } from './lineStyles';

interface Props extends CardStatus {
  /** Of a dot in place of the symbol: a live session's. */
  color?: LiveStatus['color'];
}

export function StatusLine({ symbol, color, label, chip, date, note, isUrgent }: Props) {
  return (
    <View style={lineStyles.line}>
      {!!chip && <TagView text={chip} ctrStyle={styles.chip} textStyle={styles.chipText} />}
      {!!label && (
        <View style={lineStyles.fact}>
          {color ? <Dot size={8} color={Theme[color]} /> : <StatusSymbol symbol={symbol} size={14} />}
          <AppText type={TextType.SBOLD} style={[lineStyles.words, color && wordColors[color]]}>
            {label}
          </AppText>
        </View>
      )}
      <DottedDate date={date} />
      {!!note && (
        <AppText
          type={TextType.SSEMIBOLD}
          style={[lineStyles.quietWords, isUrgent && CommonStyles.alertColor]}
        >
          {`(${note})`}
        </AppText>
      )}
    </View>
  );
}

/** For the upright card, which has room for the symbol and a few words. */
export function CompactStatusLine({ symbol, text, isUrgent }: CardStatus & { text?: string }) {
  return (
    <View style={lineStyles.fact}>
      <StatusSymbol symbol={symbol} size={12} />
      <AppText type={TextType.SSEMIBOLD} style={[lineStyles.quietWords, isUrgent && CommonStyles.alertColor]}>
        {text}
      </AppText>
    </View>
  );
}

function StatusSymbol({ symbol, size }: Pick<CardStatus, 'symbol'> & { size: number }) {
  if (!symbol) return null;
  return (
    <Glyph name={symbol} size={size} color={symbol === AppImages.completed ? Theme.SUCCESS : undefined} />
  );
}

const { Theme } = CurrentTheme;

/** The dot's grey is too pale for words. */
const wordColors = { GREY: undefined, SUCCESS: CommonStyles.successColor, ALERT: CommonStyles.alertColor };

const styles = AppStyleSheet.create({
  chip: { ...chipSize, alignSelf: 'center', backgroundColor: Theme.WARNING },
  chipText: { color: Theme.TEXTCOLORFOUR },
});
