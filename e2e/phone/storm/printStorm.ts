import type { Made } from '../walk/printStop';

/** What has happened, and what is missing in the end. */
export function printStorm({ name, platform, faults, shown }: Made, isVerbose = false) {
  if (!faults.length && !isVerbose) return;
  const title = `${faults.length ? '✗' : '✓'} storm: seed ${name} on ${platform}`;
  console.log([title, ...shown.split('\n'), ...faults].join('\n    '));
}
