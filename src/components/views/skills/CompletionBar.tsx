import { View } from 'react-native';

interface Props {
  percent: number;
  color: string;
  track: string;
}

const HEIGHT = 5;

/** How much of a skill the learner has completed. */
export function CompletionBar({ percent, color, track }: Props) {
  const filled = Math.min(Math.max(percent, 0), 100);
  return (
    <View
      role="progressbar"
      aria-valuenow={filled}
      aria-label={`${Math.round(filled)}%`}
      style={{ height: HEIGHT, backgroundColor: track }}
    >
      <View style={{ height: HEIGHT, width: `${filled}%`, backgroundColor: color }} />
    </View>
  );
}
