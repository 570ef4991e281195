import type { Sample } from '@/illustrations/gallery/Sample';

export const notices: Sample[] = [
  { source: 'updateVIEW', width: 131, height: 126 },
  { source: 'bellSvg' },
  { source: 'warningTriangle' },
  { source: 'ojtCompletedSmall' },
];
