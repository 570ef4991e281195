import { AppAlert } from '@/components/dialogs/AppAlert';
import { showNotice } from '@/components/notice/showNotice';
import { moment } from '@/core/base/dates';
import { fireRefreshSet } from '@/core/refreshSets';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { deleteDownloadedModule } from './downloadedModule';

/** The refusal goes by the list's record. What was done on the web since, or granted, counts at the next press. */
const renewLists = () => fireRefreshSet('moduleRefused');

export function showPreRequisiteAlert(pendingModuleName = '') {
  const { common, module } = texts();
  AppAlert.show({
    title: module.preRequisiteText,
    message: stringTemplateParser(module.pendingPreRequisiteAlertText, { pendingModuleName }),
    neutralText: common.okayText,
  });
  renewLists();
}

export function showLockedMessage({ moduleDueDate }: LearnerModule) {
  const { common, module } = texts();
  const due = (pattern: string) => (moduleDueDate ? moment(moduleDueDate).format(pattern) : '');
  const text = stringTemplateParser(module.alert.selfBasedModuleLockedMessage, {
    dueDate: due('Do MMMM, YY'),
    dueDateLT: due('LT'),
  });
  if (PlatformUtils.isiOS()) AppAlert.show({ title: common.infoText, message: text });
  else showNotice({ text, color: 'WARNING' });
  renewLists();
}

export function showModuleDeleteAlert(
  { moduleId, name }: LearnerModule,
  onModuleRemove?: (moduleId: number) => void,
) {
  const { common, module } = texts();
  AppAlert.show({
    title: common.alert.deleteConfirmationText,
    message: stringTemplateParser(module.alert.deleteModuleName, { moduleName: name }),
    positiveText: common.noText,
    negativeText: common.yesText,
    async onNegative() {
      if (await deleteDownloadedModule(moduleId)) onModuleRemove?.(moduleId);
    },
  });
}
