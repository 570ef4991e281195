/*
 * Describes the manager's list of approval requests: filled, opened, refused and empty. The shared
 * part signs in the manager and has the sandbox ask for approvals. Stops spread it first, so what
 * they add afterwards can replace it.
 */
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
  {
    name: 'none, in words that the organisation has published',
    ...requests,
    // Takes the place of the shared arrange, so askForApprovals() isn't called and the list can be
    // empty. The text is published in two languages, with placeholders for the terms.
    arrange({ orders }) {
      const publish = (language: string, noRequests: string) =>
        orders.publishLanguageLayer('client', language, { module: { noRequests } });
      publish('en', 'No {term_module_1} needs your approval');
      publish('ar', 'لا شيء من {term_module_n} بانتظار موافقتك');
    },
  },
  { name: 'a refusal', ...requests, steps: [{ press: 'Decline' }], shows: ['Cancel'] },
];
