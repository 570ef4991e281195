import type { Feature } from '@/navigation/slots';

/** Requests for approval, raised or to be decided. */
export const approvals: Feature = {
  routes: {
    ApprovalModuleList: () =>
      (require('./ApprovalModuleList') as typeof import('./ApprovalModuleList')).ApprovalModuleList,
  },
};
