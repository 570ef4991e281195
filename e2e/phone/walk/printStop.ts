import type { Mode, Outcome, Visit } from './Visit';

const MOST_FAULTS = 8;

const MODE_NAMES: Partial<Record<Mode, string>> = {
  500: 'status 500',
  broken: 'broken JSON',
  null: 'answer null',
  never: 'no answer',
};

export type Made = Visit & Outcome;

const labelOf = ({ platform, mode }: Visit) => `${platform} ${MODE_NAMES[mode] ?? mode}`;

/** Each fault once, with the visits that met it. */
export function printStop(visits: Made[], isVerbose = false) {
  const faults = [...new Set(visits.flatMap((visit) => visit.faults))];
  if (!faults.length && !isVerbose) return;

  const lines = [`${faults.length ? '✗' : '✓'} ${visits[0]!.group}: ${visits[0]!.name}`];
  for (const fault of faults.slice(0, MOST_FAULTS)) {
    const met = visits.filter((visit) => visit.faults.includes(fault));
    lines.push(`    ${fault}  [${met.length === visits.length ? 'always' : met.map(labelOf).join(', ')}]`);
  }
  if (faults.length > MOST_FAULTS) lines.push(`    and ${faults.length - MOST_FAULTS} more`);
  for (const visit of isVerbose ? visits : [visits.find((each) => each.faults.length)!])
    lines.push(`    · ${labelOf(visit)} shows: ${visit.shown.slice(0, isVerbose ? 1000 : 300)}`);
  console.log(lines.join('\n'));
}
