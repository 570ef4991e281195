import type { Feature } from '@/navigation/slots';

import { ApprovalModuleList } from './ApprovalModuleList';

/** Requests for approval, raised or to be decided. */
export const approvals: Feature = {
  routes: {
    ApprovalModuleList: () => ApprovalModuleList,
  },
};
