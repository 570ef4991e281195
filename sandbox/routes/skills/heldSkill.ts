import type { Context } from 'hono';

import { findHold } from '../../records/learnerSkills';
import { isLevel } from '../../records/skills';
import { checkedQuery, FLAG } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { requireSelf } from '../../server/ownData';
import type { SandboxEnv } from '../../server/routeGroup';

export const SKILL_LEARNING = '/svc/skill-learning/api';
export const SKILL_GROWTH = '/svc/lxp-skill-service/v1';

/** The skill that a request names, by a number or its text. */
export const skillOf = (c: Context<SandboxEnv>, id: unknown) =>
  c.var.records.skills.find(({ skillId }) => skillId === Number(id)) ?? refuse(404, 'No such skill.');

/** The asking user's hold of it. */
export const holdOf = (c: Context<SandboxEnv>, id: unknown) =>
  findHold(c.var.records, c.var.user, skillOf(c, id).skillId) ?? refuse(403, "You don't have this skill.");

/** The hold that a path names by `skillId` and `userId`. */
export function heldSkill(c: Context<SandboxEnv>) {
  requireSelf(c, c.req.param('userId') ?? '');
  return holdOf(c, c.req.param('skillId'));
}

/** A body that is a level and nothing else. */
export async function bareLevel(c: Context<SandboxEnv>) {
  if (!c.req.header('Content-Type')?.includes('application/json')) refuse(415, 'The body must be JSON.');
  const level: unknown = await c.req.json().catch(() => undefined);
  return isLevel(level) ? level : refuse(400, 'The body must be a level, as a bare number.');
}

/** Without the organisation's own skills, if the query says so. */
export function wantedSkills<Item extends { tovrinSkillId: number | null }>(
  c: Context<SandboxEnv>,
  skills: Item[],
) {
  const { excludeNonTovrinSkills } = checkedQuery(c, { excludeNonTovrinSkills: FLAG });
  return skills.filter(({ tovrinSkillId }) => tovrinSkillId || excludeNonTovrinSkills === 'false');
}
