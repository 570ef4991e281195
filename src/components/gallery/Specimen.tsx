import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  title: string;
  /** A row wraps small things side by side; `bleed` gives a part the whole width of the screen. */
  layout?: 'column' | 'row' | 'bleed';
}

/** One titled group of forms on a page of the gallery. */
export function Specimen({ title, layout = 'column', children }: PropsWithChildren<Props>) {
  return (
    <View style={styles.specimen}>
      <AppText role="heading" type={TextType.SSEMIBOLD} style={styles.title}>
        {title}
      </AppText>
      <View style={styles[layout]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  specimen: { paddingVertical: 12, gap: 8 },
  title: { paddingHorizontal: 16, color: visibleAnywhere(CurrentTheme.Theme.NEUTRALCOLOR) },
  column: { paddingHorizontal: 16, gap: 12 },
  row: { paddingHorizontal: 16, gap: 12, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  bleed: { gap: 12 },
});
