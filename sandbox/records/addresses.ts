import { OWN_ADDRESS } from '../server/ownAddress';

/** Drawn by scripts/art/drawings/covers.mjs. */
export const coverUrl = (kind: 'module' | 'skill' | 'program' | 'artifact' | 'team', id: number) =>
  `${OWN_ADDRESS}/img/covers/${kind}-${id}.png`;

export const partnerLogoUrl = (partnerName: string) =>
  `${OWN_ADDRESS}/brevantaassetspublic/ModuleCourseTypes/LearningPartners/Learning-Partners-${partnerName}.png`;

/** A page in place of one outside the organisation: a partner's course, a meeting, an article. */
export const elsewhere = (title: string) =>
  `${OWN_ADDRESS}/pages/elsewhere/?title=${encodeURIComponent(title)}`;

/** A survey's form, as one learner is sent to it. It is appended to another address as it is, so it has no "&". */
export const surveyUrl = (surveyId: string, userId: number) => `${OWN_ADDRESS}/surveys/${surveyId}/${userId}`;
