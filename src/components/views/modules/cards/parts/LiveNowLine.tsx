import { View } from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { Dot } from './Dot';
import { lineStyles } from './lineStyles';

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
