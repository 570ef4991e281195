/** Stored answers are found by their exact address: the download and the player both build it here. */
export const videoDetailsPath = (activityId: number, isHostedModule = false, moduleId: number | string = 0) =>
  `api/activity/getVideoActivityDetails/${activityId}/false?secure=true` +
  `&isHostedModule=${isHostedModule}&moduleId=${encodeURIComponent(moduleId)}`;
