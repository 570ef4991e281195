import { learningItemsAnswer } from '../../sandbox/journeys/journeyAnswers';
import { journeyNumbered } from '../../sandbox/records/journeys';
import type { Stop } from '../stops/Stop';

const JOURNEY = { route: 'JourneyView', params: { journeyId: 56 } } as const;

export const stops: Stop[] = [
  {
    name: 'seven items, and what comes next',
    ...JOURNEY,
    steps: [{ press: 'Recommended Skills' }],
    shows: ['folded-items', 'Selling in the Field'],
  },
  {
    name: 'the items unfolded',
    ...JOURNEY,
    steps: [{ press: 'folded-items' }],
    shows: ['Turning Complaints into Loyalty'],
  },
  {
    name: 'complete',
    ...JOURNEY,
    arrange({ records, orders }) {
      const answer = learningItemsAnswer(records, records.users[0]!, journeyNumbered(records, 56));
      orders.answerWith(
        'journeys/56/learningItems',
        { ...answer, completedPercentage: 100 },
        { times: Infinity },
      );
    },
    shows: ['CONGRATULATIONS!', 'Explore More Skills'],
  },
  {
    name: 'one skill',
    route: 'SkillJourneyFullscreenView',
    params: { skill: { skillId: 11, skillName: 'Working Safely' }, journeyId: 56, title: 'Working Safely' },
    shows: ['Your Progress', 'Mandatory', 'Discover More'],
  },
  {
    name: 'all skills',
    route: 'AdaptiveJourneyMoreSkillsInfoView',
    params: { journeyId: 56 },
    shows: ['For Everyone', 'Working Safely'],
  },
];
