/*
 * Describes states of the screen that plays embedded lessons. Stops spread playing(), which
 * supplies route and params, and may add steps that press buttons or deliver messages as if the
 * page had sent them. Params are built from the records when the function is called, so the stops
 * hold no copy of the activity.
 */
import type { Records } from '../../sandbox/records/makeRecords';
import { moduleWithActivitiesFor } from '../../sandbox/records/moduleAnswers';
import { CALLBACK, recordOf } from '../stops/params';
import type { Stop } from '../stops/Stop';

const SCORM = 1082;
const FLAT_RECORDS = 1022;

/**
 * The module id is the activity id without its last digit, 1082 giving 108. Extra params are
 * spread last and win over the defaults. An id that isn't in the module hands recordOf an empty
 * object.
 */
function playing(activityId: number, params: object = {}): Partial<Stop> {
  const moduleId = Math.floor(activityId / 10);
  const activityIn = (records: Records) =>
    moduleWithActivitiesFor(records, moduleId).activities.find((each) => each.activityId === activityId);
  return {
    route: 'RevampActivityView',
    params: (records) => ({
      activity: recordOf('Activity', { ...activityIn(records) }),
      moduleId,
      onNext: CALLBACK,
      ...params,
    }),
  };
}

export const stops: Stop[] = [
  {
    name: 'a SCORM lesson',
    ...playing(SCORM),
    steps: [{ pageSays: { type: 'tovrin_scromInit' } }],
    shows: ['embedded-page'],
  },
  {
    name: 'in full screen',
    ...playing(SCORM),
    steps: [{ press: 'Full screen' }],
    shows: ['Exit full screen'],
  },
  {
    name: 'leaving it unfinished',
    ...playing(SCORM),
    steps: [{ wait: 800 }, { press: 'Back' }, { pageSays: { type: 'tovrin_scromClose' } }],
    shows: ['Close Confirmation'],
  },
  {
    name: "a module's last activity",
    ...playing(FLAT_RECORDS, {
      canShowFooterNavigation: true,
      currentActivityIndex: 2,
      totalNoOfActivities: 3,
    }),
    shows: ['nextActivity'],
  },
  {
    name: 'content for the browser',
    arrange: ({ orders }) => orders.changeActivity(SCORM, { metaInformation: '{"opensInNewTab":true}' }),
    ...playing(SCORM),
    shows: ['Click here to launch'],
  },
];
