/** An id or a Base64 text ends where a query or a fragment begins. The address as a whole may hold both. */
export const withoutQuery = (piece: string) => piece.replace(/[?#].*/s, '');

const ID_THEN_BASE64 = /\d\/(?:[A-Za-z0-9+/]{4})*(?:[A-Za-z0-9+/]{2}==|[A-Za-z0-9+/]{3}=)?$/;

/** A guest's link to a live session has a Base64 text behind the session's id. */
export const checkIsGuestUrl = (url: string) =>
  ID_THEN_BASE64.test(withoutQuery(url.split('/livesession/')[1] ?? ''));

/** What an address of the learning site could stand for; several flags can be true. The site's letter case is exact. */
export function getUrlRouteType(url: string) {
  const has = (...pieces: string[]) => pieces.some((piece) => url.includes(piece));
  return {
    isLiveModule: has('/l/module/join/livesession/'),
    isPondrelModule: has('/module/tovrinlive/join/'),
    isPondrelILTSession: has('classroom/pondrel/join/'),
    isJourney: has('/journey', '/developmentPlan/'),
    isGuestUrl: checkIsGuestUrl(url),
    isResetPassword: has('/#!/welcome/', '/#!/passwordreset/'),
    isSelfPacedModule: has('/module/') && !has('/module/join/', '/module/tovrinlive/'),
    isArtifact: has('/artifact/'),
    isModuleBasedOnLandingPageURL: url.toLowerCase().includes('/landingpage/'),
    recommendedViewAll: has('/l/landingPage/fullscreen/learningRecommendations'),
    isSkill: has('/skill/'),
    isMyPeopleAnalytics: has('/fororganizationalanalytics', '/organizationalanalytics'),
    isCoaching: has('/coaching'),
    isBuzz: has('/buzz'),
    isAdoptionLogger: has('/adoptionlogger'),
    isCareerAdvancement: has('/careeradvancement'),
    isTodoListLanding: has('/l/landingpage/fullscreen/pendingCourses'),
    isJourneyListLanding: has('/l/landingpage/fullscreen/developmentPlan/1/0'),
    isContentCollectionListLanding: has('/l/landingpage/fullscreen/contentCollection'),
  };
}
