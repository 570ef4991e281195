import type { ViewProps } from 'react-native';

interface Handle {
  label: string;
  from?: number;
  to: number;
  at: number;
  /** Says where it is, in place of the number. */
  place?: string;
  onStep: (direction: 1 | -1) => void;
}

/**
 * The props of a handle that a screen reader moves in steps, by swiping up and down. iPhones know no "slider"; Android
 * and the browser make one of an "adjustable".
 */
export const adjustable = ({ label, from = 0, to, at, place, onStep }: Handle): ViewProps => ({
  accessible: true,
  accessibilityRole: 'adjustable',
  'aria-label': label,
  'aria-valuemin': from,
  'aria-valuemax': Math.floor(to),
  'aria-valuenow': Math.floor(at),
  'aria-valuetext': place,
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }) => onStep(nativeEvent.actionName === 'increment' ? 1 : -1),
});
