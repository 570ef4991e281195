/*
 * Draws an icon button that is disabled and greyed when it has no `onPress`, so the caller marks
 * the last page simply by passing no handler.
 */
import { Glyph } from '@/components/images/Glyph';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Props {
  glyph: GlyphName;
  /**
   * The button shows only a glyph, so this is its name for screen readers.
   */
  label: string;
  /** Missing where there is no such page. */
  onPress?: () => void;
}

/** Turns a calendar's page. */
export function PageButton({ glyph, label, onPress }: Props) {
  return (
    <AppTouchable
      borderLessRipple
      aria-label={label}
      disabled={!onPress}
      style={CommonStyles.topBarButtonContainer}
      onPress={onPress}
    >
      <Glyph directionSense name={glyph} size={20} color={onPress ? Theme.TEXTCOLOR : Theme.GREY12} />
    </AppTouchable>
  );
}

/**
 * May stand below the component, which reads it only when rendering.
 */
const { Theme } = CurrentTheme;
