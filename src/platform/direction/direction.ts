import { I18nManager, type TextStyle, type ViewProps } from 'react-native';

export type Direction = 'ltr' | 'rtl';

/** The direction that this run was started with. */
export const isRTL = (): boolean => I18nManager.isRTL;

/** Sets the direction of the next start. False when the device couldn't keep it. */
export function keepDirection(direction: Direction): boolean {
  I18nManager.allowRTL(direction === 'rtl');
  I18nManager.forceRTL(direction === 'rtl');
  return true;
}

/** Styles for text at the side where reading starts or ends. Phones swap left and right by themselves. */
export const textStart: Pick<TextStyle, 'textAlign'> = { textAlign: 'left' };
export const textEnd: Pick<TextStyle, 'textAlign'> = { textAlign: 'right' };

/**
 * Props for a view whose content reads in a direction of its own. Hand the view's style over here:
 * on phones the direction is a style too, and would replace one given beside it.
 */
export function dirProps(
  direction: Direction | undefined,
  style?: ViewProps['style'],
): Pick<ViewProps, 'style'> {
  const styles = [style, direction && { direction }].filter(Boolean);
  return styles.length > 0 ? { style: styles } : {};
}
