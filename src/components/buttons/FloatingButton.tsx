import type { ComponentProps } from 'react';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppTouchable, type AppTouchableProps } from '@/components/touch/AppTouchable';
import { ComponentType } from '@/components/touch/automationIds';
import { AppImages } from '@/theme/AppImages';
import { boxEdge, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props extends AppTouchableProps {
  /** What a screen reader says. */
  label: string;
  /** A plus by default. Children are drawn in its place. */
  glyph?: ComponentProps<typeof Glyph>['name'];
}

/** A screen's one main action, over the bottom corner of the view that it is put in. */
export function FloatingButton({
  label,
  glyph = AppImages.addSVG,
  style,
  children,
  ...touchableProps
}: Props) {
  return (
    <AppTouchable
      borderLessRipple
      highlight
      aria-label={label}
      componentType={ComponentType.BUTTON}
      {...touchableProps}
      style={[styles.circle, touchableProps.disabled ? styles.disabled : styles.raised, style]}
    >
      {children ?? <Glyph name={glyph} size={24} color={whiteIfVisibleOn(Theme.PRIMARYCOLOR)} />}
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  circle: {
    position: 'absolute',
    bottom: 10,
    end: 10,
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
  },
  raised: {
    ...boxEdge(Theme.PRIMARYCOLOR),
    backgroundColor: Theme.PRIMARYCOLOR,
    boxShadow: `0 3px 8px ${Theme.SHADOW2}`,
  },
  disabled: { backgroundColor: Theme.GREY7 },
});
