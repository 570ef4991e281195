import { memo, type ReactElement, useEffect, useState } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { texts } from '@/language/texts';
import { ModuleStates } from '@/models/codes/moduleStates';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { LearnerModule } from '@/models/module/LearnerModule';
import { showActionSheet } from '@/platform/alert/actionSheet';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { showPreRequisiteAlert } from './cardAlerts';
import { ClassroomModuleItem } from './ClassroomModuleItem';
import { refreshStoredCopy } from './downloadedModule';
import { LiveModuleItem } from './LiveModuleItem';
import { useClassRunning } from './liveStatus';
import type { ModuleCardOptions, ModuleCardProps, NamedModule } from './ModuleCardProps';
import { ModuleOptionsSheet } from './ModuleOptionsSheet';
import { MoocModuleItem } from './MoocModuleItem';
import { SelfPacedModuleItem } from './SelfPacedModuleItem';

interface ModuleListItemProps extends ModuleCardOptions {
  rowData: LearnerModule;
  /** Opens the module. It is handed `rowData`, so that one function can serve a whole list. */
  onPress: (module: LearnerModule) => void;
}

/**
 * Called, not mounted, hence without hooks: the kinds share most of their parts, and a row that is used again
 * for a module of another kind keeps them.
 */
const CARDS: Record<number, (props: ModuleCardProps) => ReactElement> = {
  [ModuleTypes.SELFPACED]: SelfPacedModuleItem,
  [ModuleTypes.LIVE]: LiveModuleItem,
  [ModuleTypes.MOOC]: MoocModuleItem,
  [ModuleTypes.CLASSROOM]: ClassroomModuleItem,
};

type Leaving = NamedModule & { isHostedModule: boolean };

/** The row of every list of modules: the card of its kind, guarded by its prerequisites, with its options. */
export const ModuleListItem = memo(function ModuleListItem({
  rowData,
  onPress,
  ...options
}: ModuleListItemProps) {
  // Not a flag: the row may be given another module while its sheet is open.
  const [sheetOf, setSheetOf] = useState<Leaving>();
  useClassRunning(rowData);
  const { availableOffline } = options;
  useEffect(() => {
    if (availableOffline && rowData.isSelfPaced()) void refreshStoredCopy(rowData);
  }, [availableOffline, rowData]);

  const drawCard = CARDS[rowData.moduleType];
  if (!drawCard) return null;

  function onModuleDetailsRowItemPress() {
    const [pending] = rowData.preRequisiteModules;
    if (pending) showPreRequisiteAlert(pending.name);
    else onPress(rowData);
  }

  function showModuleContextOptions(named: NamedModule) {
    const leaving = { ...named, isHostedModule: !!rowData.hostedModuleInfo };
    if (!PlatformUtils.isiOS()) return setSheetOf(leaving);
    const { common, module } = texts();
    showActionSheet(common.cancelText, [
      { text: module.unEnroll, isDestructive: true, onPress: () => unEnrollModule(leaving) },
    ]);
  }

  return (
    <>
      {drawCard({
        ...options,
        moduleData: rowData,
        showUnEnrollButton: options.showUnEnrollButton && canBeLeft(rowData),
        onPress: onModuleDetailsRowItemPress,
        onClickContextMenu: showModuleContextOptions,
      })}
      {sheetOf && (
        <ModuleOptionsSheet
          name={sheetOf.name}
          onUnEnroll={(sheet) => unEnrollModule(sheetOf, sheet)}
          onClosed={() => setSheetOf(undefined)}
        />
      )}
    </>
  );
});

const canBeLeft = (module: LearnerModule) =>
  !module.isClassRoomModule() || module.batchInfo?.batchStatus === ModuleStates.PUBLISHED;

const unEnrollModule = (leaving: Leaving, moduleOptionsRef?: ModalHandle | null) =>
  LearnerModule.showUnEnrollModuleAlert({ ...leaving, moduleOptionsRef });
