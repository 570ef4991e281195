import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { objectsIn } from '@/core/base/json';
import type { UserFieldCondition } from '@/core/settings/settingTypes';

/** Whether the signed-in user may turn points into rewards. */
export const LeaderboardRedeemWorkflow = {
  get isLeaderBoardRedeemFlowEnabled() {
    const entries = ApplicationConfiguration.getLeaderBoardRedeemWorkflowEnabledUdf;
    return entries.length === 0 || this.checkLeaderBoardUdfFieldsAvailableInUserUdf(entries);
  },

  /** Every entry must be met by the user's own value of that field. A text admits its parts, too. */
  checkLeaderBoardUdfFieldsAvailableInUserUdf(entries: readonly UserFieldCondition[]) {
    const own = AppConfig.getAppUser()?.organizationalMetaDataFields;
    if (!own) return false;
    const met = objectsIn(own).filter(({ fieldId, fieldValue }) =>
      entries.some(
        (entry) => entry.fieldId === fieldId && !!fieldValue && !!entry.fieldValue?.includes(fieldValue),
      ),
    );
    return met.length === entries.length;
  },
};
