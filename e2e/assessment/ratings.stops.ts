import type { Stop } from '../stops/Stop';

const pending = { route: 'PendingSkillAssessmentListView' } as const;
const requests = { route: 'SkillAssessmentRequestView', user: 'mateo' } as const;

export const stops: Stop[] = [
  {
    name: 'pending assessments, without a manager',
    ...pending,
    arrange({ orders }) {
      orders.letManagersAssess();
      orders.changeUser('asha', { managerId: undefined });
    },
    steps: [{ press: 'Self Rating' }],
    shows: [
      '(+2 skills)',
      'Proficiency Test',
      'Manager field is blank. Please contact HR/L&D team to update and retry this assessment.',
    ],
  },
  {
    name: 'rating one’s skills',
    ...pending,
    arrange: ({ orders }) => orders.askForRatings(),
    steps: [{ press: 'Self Rating' }],
    shows: ['0 / 25', 'Complete Assessment'],
  },
  { name: 'requests for a manager', ...requests, shows: ['Requested On', 'In Progress'] },
  {
    name: 'rating a reportee',
    ...requests,
    steps: [{ press: 'Asha Rao' }],
    shows: ['0 / 2', 'Reportee Rating'],
  },
];
