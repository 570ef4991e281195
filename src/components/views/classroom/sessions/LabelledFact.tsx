import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  label: string;
  value: string;
  numberOfLines?: number;
  isSmall?: boolean;
}

/** A name or a time of a batch or a session, under what it is. */
export const LabelledFact = ({ label, value, numberOfLines = 2, isSmall }: Props) => (
  <View>
    <AppText type={isSmall ? TextType.XSNORMAL : TextType.SNORMAL} style={styles.label}>
      {label}
    </AppText>
    <AppText
      type={isSmall ? TextType.SSEMIBOLD : TextType.SEMIBOLD}
      numberOfLines={linesInLargeFont(numberOfLines)}
    >
      {value}
    </AppText>
  </View>
);

const styles = AppStyleSheet.create({
  label: { color: CurrentTheme.Theme.NEUTRALCOLOR },
});
