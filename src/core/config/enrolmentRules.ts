import { settings } from '@/core/settings/accessors';

/** Whether a manager must approve an enrolment that costs this much for each learner. */
export function isClassroomApprovalNeeded(cost: number) {
  const rules = settings.getClassroomModuleApprovalRules;
  return rules.some(
    (rule) => rule.minThreshold <= cost && cost <= rule.maxThreshold && !!rule.approvalManagerTypes?.length,
  );
}

/** A module that has a price in wallet points is sold at that price, whatever its own. */
export const getWalletPrice = <Price>(_modulePrice: unknown, walletPrice: Price) => walletPrice;
