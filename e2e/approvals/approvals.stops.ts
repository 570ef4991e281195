import type { Stop } from '../stops/Stop';

const requests = {
  user: 'mateo',
  route: 'ApprovalModuleList',
  arrange: ({ orders }) => orders.askForApprovals(),
} satisfies Partial<Stop>;

export const stops: Stop[] = [
  { name: 'to approve', ...requests, shows: ['Requests', 'Approve', 'Decline'] },
  {
    name: 'what a request is for',
    ...requests,
    steps: [{ press: 'Negotiation Bootcamp~West Region' }],
    shows: ['Module Details', 'Sessions :'],
  },
  { name: 'a refusal', ...requests, steps: [{ press: 'Decline' }], shows: ['Cancel'] },
];
