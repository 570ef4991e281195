import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';

export function BulletLine({ text }: { text: string }) {
  return (
    <View style={styles.line}>
      <AppText aria-hidden type={TextType.SNORMAL}>
        •
      </AppText>
      <AppText type={TextType.SNORMAL} style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  line: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
});
