import { View } from 'react-native';

import { SvgImage } from '@/components/images/SvgImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { TextArea } from '@/components/text/TextArea';
import type { IllustrationKey } from '@/theme/IllustrationNames';

interface Props {
  title: string;
  icon?: IllustrationKey;
  placeholderText?: string;
  text: string;
  setText: (text: string) => void;
  /** Of the empty field. It grows with its text up to a limit, and then scrolls. */
  height?: number;
}

/** What the coaching service takes. */
export const LONGEST_TEXT = 3000;

export function MultilineTextInput({ title, icon, placeholderText, text, setText, height = 50 }: Props) {
  return (
    <View style={styles.field}>
      <View style={styles.title}>
        {icon && <SvgImage source={icon} width={20} height={20} />}
        <AppText type={TextType.SEMIBOLD}>{title}</AppText>
      </View>
      <TextArea
        maxLength={LONGEST_TEXT}
        aria-label={title}
        placeholder={placeholderText}
        value={text}
        style={{ minHeight: height, maxHeight: 300 }}
        onChangeText={setText}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  field: { gap: 8 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
