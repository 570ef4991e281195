import { View } from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';
import type { LiveStatus } from '@/components/views/modules/cards/liveStatus';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Dot } from './Dot';
import { DottedDate } from './DottedDate';
import { lineStyles } from './lineStyles';

export function LiveStatusLine({ label, color, date }: LiveStatus) {
  return (
    <View style={lineStyles.line}>
      <View style={lineStyles.fact}>
        <Dot size={8} color={Theme[color]} />
        {/* The dot's grey is too pale for words. */}
        <AppText
          type={TextType.SBOLD}
          style={[lineStyles.words, color !== 'GREY' && { color: Theme[color] }]}
        >
          {label}
        </AppText>
      </View>
      <DottedDate date={date} />
    </View>
  );
}

export function LiveNowLine() {
  return (
    <View style={lineStyles.fact}>
      <Dot size={6} color={Theme.SUCCESS} />
      <AppText type={TextType.SBOLD} style={[lineStyles.words, { color: Theme.SUCCESS }]}>
        {texts().drawer.liveNowTitle}
      </AppText>
      <Dot size={6} color={Theme.SUCCESS} />
    </View>
  );
}

const { Theme } = CurrentTheme;
