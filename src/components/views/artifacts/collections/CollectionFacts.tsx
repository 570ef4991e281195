import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import type { ContentCollection } from '@/models/collection/ContentCollection';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

export interface Fact {
  glyph?: GlyphName;
  text: string;
  /** Spoken where the text is a bare number. */
  meaning?: string;
}

export const countsOf = ({ contentCount, enrolledUsersCount }: ContentCollection): Fact[] => [
  { glyph: AppImages.module, text: String(contentCount ?? 0), meaning: texts().contentCollection.itemsText },
  { glyph: AppImages.people, text: String(enrolledUsersCount ?? 0), meaning: texts().common.enrolledText },
];

/** A line of small figures, each after its glyph. */
export function CollectionFacts({
  facts,
  color = CurrentTheme.Theme.GREY4,
}: {
  facts: Fact[];
  color?: string;
}) {
  return (
    <View style={styles.line}>
      {facts.map(({ glyph, text, meaning }, index) => (
        <View key={index} style={styles.fact}>
          {glyph && <Glyph name={glyph} size={14} color={color} accessibilityLabel={meaning} />}
          <AppText type={TextType.SNORMAL} style={[styles.text, { color }]}>
            {text}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const styles = AppStyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  fact: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1 },
});
