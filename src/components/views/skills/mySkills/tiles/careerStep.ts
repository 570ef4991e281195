import { type RoleDetails, SkillService } from '@/components/views/skills/SkillService';
import { AppConfig } from '@/core/AppConfig';
import { emptyFn } from '@/core/base/emptyFn';
import { Terminology } from '@/language/Terminology';
import { texts } from '@/language/texts';

const Status = { NO_REQUEST: 0, APPROVED: 2, SENT_BACK: 3, UPSKILLING: 4 } as const;

const LANDING = 'LEARNER_CAREER_PROGRESSION_LANDING';
const PROGRESS = 'LEARNER_CAREER_PROGRESSION_PROGRESS';
export type CareerPageRoute = typeof LANDING | typeof PROGRESS;

interface CareerStep {
  banner?: string;
  /** Without a page to open, the button starts the upskilling. */
  button?: { title: string; routeToLoad?: CareerPageRoute };
}

/** What the role's tile says and offers, by the state of the learner's request. */
export function careerStep({ careerProgressionStatus, isMappingAvailable }: RoleDetails): CareerStep {
  const { mySkills } = texts();
  const selectPath = { title: mySkills.selectCareerPathText, routeToLoad: LANDING } as const;
  const status = Number(careerProgressionStatus ?? NaN);

  switch (status) {
    case Status.NO_REQUEST:
      return { button: selectPath };
    case Status.APPROVED:
      return { banner: mySkills.careerRequestApproved, button: { title: mySkills.startUpskilling } };
    case Status.SENT_BACK:
      return { banner: mySkills.careerReuqestRejected, button: selectPath };
    case Status.UPSKILLING:
      return isMappingAvailable
        ? { button: { title: mySkills.viewCareerProgress, routeToLoad: PROGRESS } }
        : { banner: mySkills.careerRequestApproved };
    default:
      return status > 0 ? { banner: mySkills.careerUpskillingRequest } : {};
  }
}

/** Whether the server has the learner's upskilling under way. */
export async function isUpskilling(signal: AbortSignal) {
  const { roleDetails } = await SkillService.getPersonalizedSkillsForLearners(
    undefined,
    undefined,
    emptyFn,
    true,
    signal,
  );
  return Number(roleDetails.careerProgressionStatus) === Status.UPSKILLING;
}

/** What the career page hands on to its web page, under that page's field names. */
export function careerRequestData(routeToLoad: CareerPageRoute) {
  const { userId, userName, firstName, dbPointer, userImage } = AppConfig.getAppUser() ?? {};
  return {
    accessToken: AppConfig.retrieveUserToken(),
    languageKey: 'en',
    brevantaAPIUrl: AppConfig.getApiUrl(''),
    lxpSkillServiceAPIUrl: AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.LXP_SKILL_SERVICE, ''),
    routeToLoad,
    user: JSON.stringify({
      userId,
      userName,
      displayName: firstName,
      dbPointer,
      profileImageUrl: userImage,
    }),
    terminologyInfoString: Terminology.retrieveUserTerminologyInfoString(),
  };
}
