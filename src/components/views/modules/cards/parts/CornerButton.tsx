import { Glyph } from '@/components/images/Glyph';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Props {
  glyph: GlyphName;
  label: string;
  testID: string;
  onPress: () => void;
}

export function CornerButton({ glyph, label, testID, onPress }: Props) {
  return (
    <AppTouchable
      borderLessRipple
      aria-label={label}
      testID={testID}
      style={CommonStyles.topBarButtonContainer}
      onPress={onPress}
    >
      <Glyph name={glyph} size={16} />
    </AppTouchable>
  );
}
