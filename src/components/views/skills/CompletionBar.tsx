import { ProgressBar } from '@/components/progress/ProgressBar';

interface Props {
  percent: number;
  color: string;
  track: string;
}

/** How much of a skill the learner has completed: a strip between two parts of a page or a card. */
export const CompletionBar = ({ percent, color, track }: Props) => (
  <ProgressBar percent={percent} color={color} style={{ borderRadius: 0, backgroundColor: track }} />
);
