import { View } from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';

import { Dot } from './Dot';
import { lineStyles } from './lineStyles';

/** The date that follows a status. */
export function DottedDate({ date }: { date?: string }) {
  if (!date) return null;
  return (
    <View style={lineStyles.fact}>
      <Dot />
      <AppText type={TextType.SBOLD} style={lineStyles.words}>
        {date}
      </AppText>
    </View>
  );
}
