import type { StyleProp, TextStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import type { LearnerModule } from '@/models/module/LearnerModule';

interface Props {
  module: LearnerModule;
  style?: StyleProp<TextStyle>;
}

export function CardName({ module, style }: Props) {
  return (
    <AppText type={TextType.BOLD} numberOfLines={linesInLargeFont(2)} style={[styles.name, style]}>
      {module.name}
    </AppText>
  );
}

const styles = AppStyleSheet.create({ name: { flexShrink: 1 } });
