import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import type { LearnerModule } from '@/models/module/LearnerModule';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

import { Dot } from './Dot';
import { lineStyles } from './lineStyles';
import { TypeLabel } from './TypeLabel';

interface Props {
  module: LearnerModule;
  /** Missing ones are passed over. */
  counts?: (string | undefined | false)[];
  /** Before each count. */
  glyph?: GlyphName;
}

/** The module's kind, and counts after it. */
export function CardFacts({ module, counts = [], glyph }: Props) {
  const shown = counts.filter(Boolean);
  if (shown.length === 0) return <TypeLabel module={module} />;
  return (
    <View style={styles.line}>
      <TypeLabel module={module} />
      {shown.map((count, index) => (
        <View key={index} style={lineStyles.fact}>
          <Dot style={styles.dot} />
          {glyph && <Glyph name={glyph} size={10} />}
          <AppText type={TextType.SNORMAL} style={lineStyles.quietWords}>
            {count}
          </AppText>
        </View>
      ))}
    </View>
  );
}

// A dot stands in the gap before its count. Where the count begins a new line, it is cut off with that gap.
const styles = AppStyleSheet.create({
  line: { ...lineStyles.line, columnGap: 16, overflow: 'hidden' },
  dot: { position: 'absolute', start: -10 },
});
