/*
 * Describes states of the activity screen, mostly for one web link, and of the celebration screen.
 * activityOf() builds the activity record, and playing() and celebrating() wrap it in the params
 * of their screens. Both return functions of the records, so the lookup waits until the records
 * are handed over. Stops vary the entitlements, the link's address, the params or the activity
 * itself.
 */
import type { Records } from '../../sandbox/records/makeRecords';
import { moduleWithActivitiesFor } from '../../sandbox/records/moduleAnswers';
import { ASSET_STORE } from '../../sandbox/routes/assetStore';
import { OWN_ADDRESS } from '../../sandbox/server/ownAddress';
import { CALLBACK, recordOf } from '../stops/params';
import type { Stop } from '../stops/Stop';

const LINK = 1212;

/**
 * Changes are spread over the found activity and win. For 1212 the module looked up is 121; an id
 * that isn't there leaves a record of the changes alone.
 */
function activityOf(records: Records, activityId: number, changes: object = {}) {
  const { activities } = moduleWithActivitiesFor(records, Math.floor(activityId / 10));
  return recordOf('Activity', { ...activities.find((each) => each.activityId === activityId), ...changes });
}

/**
 * Params go beside the activity and changes go into it: the first language question passes its
 * variants as params and its mappingMetadata as a change. Params come last, so they can replace a
 * default such as currentActivityIndex.
 */
const playing =
  (activityId: number, params: object = {}, changes: object = {}) =>
  (records: Records) => ({
    activity: activityOf(records, activityId, changes),
    moduleId: Math.floor(activityId / 10),
    canShowFooterNavigation: true,
    currentActivityIndex: 1,
    totalNoOfActivities: 4,
    onNext: CALLBACK,
    ...params,
  });

/**
 * The variants share one activity id and differ in contentLanguage alone.
 */
const IN_THREE_LANGUAGES = {
  activityVariantsInfo: ['en', 'fr', 'in-hi'].map((contentLanguage) => ({
    activityId: LINK,
    contentLanguage,
  })),
};

const celebrating = (params: object) => (records: Records) => ({
  videoUrl: `${OWN_ADDRESS}${ASSET_STORE}/moduletheme/core/1/1.mp4`,
  nextActivity: activityOf(records, LINK),
  onNavigateToNextActivity: CALLBACK,
  ...params,
});

export const stops: Stop[] = [
  { name: 'a web link', route: 'RevampActivityView', params: playing(LINK), shows: ['embedded-page'] },
  {
    name: 'a web link in tabs',
    arrange: ({ orders }) => orders.changeEntitlements({ openWebLinksInTabsEnabled: true }),
    route: 'RevampActivityView',
    params: playing(LINK),
    shows: ['Click here to launch'],
  },
  {
    name: 'a web link to a file that no web view shows',
    // The .zip ending can be seen in the address itself, unlike in the next stop, where
    // getfile?id=7 gives no hint of a file.
    arrange: ({ orders }) =>
      orders.changeActivity(LINK, { metaInformation: `${OWN_ADDRESS}/pages/claims/forms.zip` }),
    route: 'RevampActivityView',
    params: playing(LINK),
    shows: ['Click here to launch'],
  },
  {
    name: 'a web link that turns out to be a file',
    platform: 'android',
    arrange: ({ orders }) => orders.changeActivity(LINK, { metaInformation: `${OWN_ADDRESS}/getfile?id=7` }),
    route: 'RevampActivityView',
    params: playing(LINK),
    shows: ['Click here to launch'],
  },
  {
    name: 'marking a web link',
    arrange: ({ orders }) => orders.changeEntitlements({ canUserMarkWebLinkCompletion: true }),
    route: 'RevampActivityView',
    params: playing(LINK),
    steps: [{ press: 'More Options' }],
    shows: ['Mark as complete'],
  },
  {
    name: 'a link that is no web address',
    // This parses as a URL but has a script scheme, so the screen is expected to offer Try Again
    // and not the page.
    arrange: ({ orders }) => orders.changeActivity(LINK, { metaInformation: 'javascript:alert(1)' }),
    route: 'RevampActivityView',
    params: playing(LINK),
    shows: ['Try Again'],
  },
  {
    name: 'the first language question',
    route: 'RevampActivityView',
    params: playing(LINK, IN_THREE_LANGUAGES, { mappingMetadata: { contentLanguage: 'fr' } }),
    steps: [{ wait: 300 }],
    shows: ['Read this activity in ?', 'Apply'],
  },
  {
    name: 'a change of language',
    route: 'RevampActivityView',
    params: playing(LINK, { ...IN_THREE_LANGUAGES, hasUserAccessedAnyVariantOfActivity: true }),
    steps: [{ press: 'Content language' }],
    shows: ['Read this activity in ?', 'Cancel'],
  },
  {
    name: 'a kind that is newer than the app',
    route: 'RevampActivityView',
    params: playing(1164),
    shows: ['Not available'],
  },
  {
    name: 'an activity is celebrated',
    route: 'ActivityThemesView',
    params: celebrating({ hasNextActivity: true, canLearnerAccessNextActivity: true }),
    shows: ['Congratulations!'],
  },
  {
    name: 'a module is celebrated',
    route: 'ActivityThemesView',
    params: celebrating({ isModuleCompleted: true, canShowDoneButton: true }),
    shows: ['Congratulations!'],
  },
];
