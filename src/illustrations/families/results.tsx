import type { Family } from '@/illustrations/Drawing';

import { CheeringAtDesk } from './results/CheeringAtDesk';

export const results = {
  quizResultVIEW: { canvas: [189.5, 168.554], size: 'fitted', shapes: () => <CheeringAtDesk /> },
} satisfies Family;
