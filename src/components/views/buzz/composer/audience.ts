import { parseObject } from '@/core/base/json';
import type { CreateBuzzParams } from '@/models/buzz/createBuzzParams';
import { ShareTypes } from '@/models/codes/buzzCodes';

const {
  SPECIFIC_PROGRAM,
  SPECIFIC_AUDIENCE,
  SPECIFIC_CONTEXT,
  SPECIFIC_TEAM,
  ALL,
  SPECIFIC,
  SPECIFIC_MODULE,
} = ShareTypes;

/** Whom a post goes to. */
export interface Audience {
  /** One of `ShareTypes`. */
  shareType: number;
  /** The skill, team, programme or module; 0 while none is chosen. */
  contextId: number;
  userIds: number[];
  /** The author has chosen the type. The one that a post starts with isn't named in the selector. */
  isChosen: boolean;
}

export interface AudienceRules extends Pick<
  CreateBuzzParams,
  | 'showOnlyTeams'
  | 'hideTeamDropDown'
  | 'hideSkillDropDown'
  | 'hideSpecificUsersDropDown'
  | 'isModuleCompletion'
> {
  /** Those that this kind of post allows. An empty list leaves it to `postAt`; without one, all are allowed. */
  allowedShareOptions?: readonly number[];
  /** The level at which the user may post: one of `ShareTypes`. */
  postAt?: number;
  hasTeams: boolean;
}

/** What the author may choose, and whether the post can go to whom they have chosen. */
export function judgeAudience(rules: AudienceRules, { shareType, contextId, userIds }: Audience) {
  const { allowedShareOptions: allowed, postAt, hideSkillDropDown, hideTeamDropDown } = rules;
  const isLeftToLevel = allowed?.length === 0;
  const isAllowed = (type: number) => !allowed?.length || allowed.includes(type);

  const canPostToSkill = isLeftToLevel
    ? postAt === SPECIFIC_PROGRAM || postAt === SPECIFIC_CONTEXT
    : isAllowed(SPECIFIC_CONTEXT) || !!hideTeamDropDown;
  const canPostToTeam = (isAllowed(SPECIFIC_TEAM) || !!hideSkillDropDown) && rules.hasTeams;
  const canPostToSpecificUsers =
    !isLeftToLevel && !hideSkillDropDown && !hideTeamDropDown && isAllowed(SPECIFIC);

  const needsUsers = shareType === SPECIFIC_AUDIENCE || shareType === SPECIFIC;
  return {
    offered: rules.showOnlyTeams
      ? { SPECIFIC_TEAM: canPostToTeam }
      : {
          ALL: isAllowed(ALL),
          SPECIFIC_CONTEXT: canPostToSkill && !hideSkillDropDown,
          SPECIFIC_TEAM: canPostToTeam && !hideTeamDropDown,
          SPECIFIC_PROGRAM: isAllowed(SPECIFIC_PROGRAM),
          SPECIFIC_AUDIENCE: isAllowed(SPECIFIC_AUDIENCE) && isAllowed(SPECIFIC_PROGRAM),
          SPECIFIC: canPostToSpecificUsers && !rules.hideSpecificUsersDropDown,
          SPECIFIC_MODULE: !!rules.isModuleCompletion,
        },
    /** Only an audience that this app can't publish to is left. */
    isNotYetAvailable: !canPostToTeam && !canPostToSkill && isAllowed(SPECIFIC_AUDIENCE),
    mayPost: needsUsers ? userIds.length > 0 : shareType === ALL || contextId !== 0,
  };
}

/** Another type drops whatever was chosen under the one before. */
export const chooseShareType = (shareType: number, moduleId = 0): Audience => ({
  shareType,
  contextId: shareType === SPECIFIC_MODULE ? moduleId : 0,
  userIds: [],
  isChosen: true,
});

export const chooseContext = (audience: Audience, contextId: number): Audience => ({
  ...audience,
  contextId,
  userIds: [],
});

/** From a post type's settings, which may be unreadable. */
export function allowedShareOptionsIn(typeMeta: string | null | undefined): number[] | undefined {
  const { creation } = parseObject(typeMeta) ?? {};
  const options = (creation as { allowedShareOptions?: unknown } | null | undefined)?.allowedShareOptions;
  return Array.isArray(options) ? options.map(Number) : undefined;
}

/** Whom a new post goes to until its author chooses. The skills are in the order in which they are offered. */
export function startingAudience(
  { showOnlyTeams, buzzCreatePreReq: start = {} }: CreateBuzzParams,
  { allowedShareOptions, postAt }: Pick<AudienceRules, 'allowedShareOptions' | 'postAt'>,
  skills: readonly { id: number }[],
): Audience {
  const usual = allowedShareOptions ? Math.min(...allowedShareOptions) : postAt;
  const asked = showOnlyTeams ? SPECIFIC_TEAM : (start.buzzPostShareType ?? usual);
  const shareType = asked && Number.isFinite(asked) ? asked : SPECIFIC_PROGRAM;
  const isNamed = start.contextName !== undefined && start.contextName !== null;
  const given = isNamed || shareType === SPECIFIC_TEAM ? (start.contextId ?? 0) : 0;
  return {
    shareType,
    contextId: given || (shareType === SPECIFIC_CONTEXT ? (skills[0]?.id ?? 0) : 0),
    userIds: [],
    isChosen: !!showOnlyTeams,
  };
}
