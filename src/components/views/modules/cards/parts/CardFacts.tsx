import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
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
  return (
    <View style={lineStyles.line}>
      <TypeLabel module={module} />
      {counts.filter(Boolean).map((count, index) => (
        <View key={index} style={lineStyles.fact}>
          <Dot />
          {glyph && <Glyph name={glyph} size={10} />}
          <AppText type={TextType.SNORMAL} style={lineStyles.quietWords}>
            {count}
          </AppText>
        </View>
      ))}
    </View>
  );
}
