import type { Sample } from '@/illustrations/gallery/Sample';
import { CurrentTheme } from '@/theme/CurrentTheme';

const { Theme } = CurrentTheme;

export const shell: Sample[] = [
  { source: 'pug', width: 250, height: 250 },
  { source: 'loginCurve', width: 320, height: 124 },
  { source: 'allModules', ground: Theme.PRIMARYCOLOR },
  { source: 'notification', width: 24, height: 24, ground: Theme.PRIMARYCOLOR },
  { source: 'PondrelIcon', width: 50, height: 50 },
  { source: 'enabledCc', width: 28, height: 24, ground: Theme.BLACK },
  { source: 'disabledCc', width: 28, height: 24, ground: Theme.BLACK },
  { source: undefined },
];
