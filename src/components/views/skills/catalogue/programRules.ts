import { byName } from '@/components/views/skills/byName';
import type { SkillScore } from '@/core/state/session';
import { Program, type ProgramJson } from '@/models/skill/Program';

/** The mean of a programme's skill scores, in which a skill without a score doesn't count. 0 for none. */
export function programScoreOf(programId: number, scores: readonly SkillScore[]) {
  const values = scores
    .filter((entry) => entry.programId === programId)
    .map((entry) => entry.skillScore ?? 0);
  const scored = values.filter((value) => value > 0).length;
  return scored && Math.round(values.reduce((sum, value) => sum + value) / scored);
}

const rankOf = ({ programScore }: Program) => (programScore > 0 ? programScore : Number.MAX_SAFE_INTEGER);

/** The scored programmes in the organisation's order. By score, the weakest come first. */
export function orderedPrograms(
  records: readonly ProgramJson[],
  scores: readonly SkillScore[],
  sortOrder: string | undefined,
  limit = Infinity,
) {
  const programs = records
    .toReversed()
    .sort(byName)
    .map((record) => new Program(record));
  for (const program of programs) program.programScore = programScoreOf(program.programId, scores);

  if (sortOrder === 'score') programs.sort((a, b) => rankOf(a) - rankOf(b));
  const first = programs.slice(0, limit);
  return sortOrder === 'name' ? first.sort((a, b) => a.name.localeCompare(b.name)) : first;
}

export function scoreColorsOf(score: number) {
  if (score <= 35) return { ring: 'PROGRESS_RED', fill: 'PROGRESS_LIGHT_RED' } as const;
  if (score <= 70) return { ring: 'PROGRESS_YELLOW', fill: 'PROGRESS_LIGHT_YELLOW' } as const;
  return { ring: 'PROGRESS_GREEN', fill: 'PROGRESS_LIGHT_GREEN' } as const;
}
