import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { BuzzPost } from '@/models/buzz/BuzzPost';
import type { BuzzCreatePreReq, CreateBuzzParams } from '@/models/buzz/createBuzzParams';
import type { BuzzRights } from '@/models/buzz/takeBuzzRights';
import { BuzzTypes, ShareTypes } from '@/models/codes/buzzCodes';

/** Where a feed stands. */
export interface FeedPlace {
  /** The skill, team or module whose feed it is; 0 for the whole feed. */
  contextId: number;
  contextName?: string;
  buzzType: number;
  isInBuzzList?: boolean;
  isInsideSkill?: boolean;
  isInsideTeam?: boolean;
  isInsideModule?: boolean;
}

/** In the tab of some organisations, only administrators and members of a team post. */
const isCreationRestricted = ({ isInBuzzList }: FeedPlace) =>
  isInBuzzList === true && !ApplicationConfiguration.allowBuzzCreationInListing;

const isAdministrator = () => {
  const user = AppConfig.getAppUser();
  return !!user && (user.isRestrictedAdminUser() || user.isSuperAdmin());
};

/** Whether it matters if the user belongs to a team. */
export const needsTeam = (place: FeedPlace) => isCreationRestricted(place) && !isAdministrator();

/** The rights are those that came with the feed's own page; before any came, everybody may post. */
export function canAddPost(place: FeedPlace, rights: BuzzRights | undefined, isInTeam: boolean) {
  if (needsTeam(place) && !isInTeam) return false;
  if (AppConfig.getAppUser()?.isK12Segment() || place.buzzType !== BuzzTypes.NORMAL) return false;
  if (!rights) return true;
  const { SPECIFIC_PROGRAM, SPECIFIC_CONTEXT } = ShareTypes;
  const isLevelRight = rights.postAt === SPECIFIC_PROGRAM || rights.postAt === SPECIFIC_CONTEXT;
  return rights.canAdd && (!place.isInsideSkill || isLevelRight);
}

function audienceLimits(place: FeedPlace, isInTeam: boolean): CreateBuzzParams {
  return {
    hideTeamDropDown: place.isInsideSkill,
    hideSpecificUsersDropDown: needsTeam(place) && isInTeam,
    restrictToMyUsers: isCreationRestricted(place) && AppConfig.getAppUser()?.isRestrictedAdminUser(),
  };
}

type Callbacks = Pick<BuzzCreatePreReq, 'typeMeta' | 'onSave' | 'onDeleted'>;

/** What the composer is opened with for a new post. */
export const newPostParams = (
  place: FeedPlace,
  isInTeam: boolean,
  callbacks: Callbacks,
): CreateBuzzParams => ({
  ...audienceLimits(place, isInTeam),
  showOnlyTeams: place.isInsideTeam,
  hideSkillDropDown: place.isInsideTeam,
  hideDropDown: place.isInsideModule,
  buzzCreatePreReq: {
    contextId: place.contextId,
    contextName: place.contextName,
    buzzType: place.buzzType,
    buzzPostShareType: shareTypeOf(place),
    ...callbacks,
  },
});

function shareTypeOf({ isInsideSkill, isInsideTeam, isInsideModule }: FeedPlace) {
  if (isInsideSkill) return ShareTypes.SPECIFIC_CONTEXT;
  if (isInsideTeam) return ShareTypes.SPECIFIC_TEAM;
  return isInsideModule ? ShareTypes.SPECIFIC_MODULE : ShareTypes.SPECIFIC_PROGRAM;
}

/** What the composer is opened with to finish a draft. */
export const draftParams = (
  place: FeedPlace,
  isInTeam: boolean,
  draft: BuzzPost,
  callbacks: Callbacks,
): CreateBuzzParams => ({
  ...audienceLimits(place, isInTeam),
  hideDropDown: draft.buzzPostShareType === ShareTypes.SPECIFIC_MODULE,
  editBuzzPreReq: { buzzPostId: draft.buzzPostId, buzzPost: draft },
  buzzCreatePreReq: callbacks,
});
