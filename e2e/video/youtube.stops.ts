import type { Records } from '../../sandbox/records/makeRecords';
import { moduleWithActivitiesFor } from '../../sandbox/records/moduleAnswers';
import { CALLBACK, recordOf } from '../stops/params';
import type { Stop } from '../stops/Stop';

const scamMessage: Pick<Stop, 'route' | 'params'> = {
  route: 'RevampActivityView',
  params(records: Records) {
    const { activities } = moduleWithActivitiesFor(records, 115);
    return {
      activity: recordOf(
        'Activity',
        activities.find(({ activityId }) => activityId === 1151)!,
      ),
      moduleId: 115,
      canShowFooterNavigation: true,
      totalNoOfActivities: activities.length,
      onNext: CALLBACK,
    };
  },
};

const withoutPlayer: Stop['arrange'] = ({ orders }) =>
  orders.fail('youtube/iframe_api', 404, { times: Infinity });

export const stops: Stop[] = [
  {
    name: 'a YouTube video',
    ...scamMessage,
    steps: [{ pageSays: { type: 'stateChange', state: 1 } }],
    shows: ['How a Scam Message Is Built'],
  },
  { name: 'its thumbnail', ...scamMessage, arrange: withoutPlayer, shows: ['youtubeThumbnail'] },
  {
    name: 'YouTube out of reach',
    ...scamMessage,
    arrange: withoutPlayer,
    steps: [{ wait: 15_000 }],
    shows: ['Video Playback Unavailable'],
  },
];
