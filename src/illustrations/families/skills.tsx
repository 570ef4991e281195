import type { Family } from '@/illustrations/Drawing';

import { ShruggingWithPhone } from './skills/ShruggingWithPhone';

export const skills = {
  noAssessment: { canvas: [270, 176], size: 'fixed', shapes: (inputs) => <ShruggingWithPhone {...inputs} /> },
} satisfies Family;
