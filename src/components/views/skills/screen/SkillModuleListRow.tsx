import { ModuleListItem } from '@/components/views/modules/cards/ModuleListItem';
import { ModuleSectionHeader } from '@/components/views/skills/ModuleSectionHeader';
import { LearnerModule } from '@/models/module/LearnerModule';

import type { SkillModuleRow } from './skillModuleRows';

interface Props {
  row: SkillModuleRow;
  /** Of the modules that are stored on the device. */
  offlineIds?: readonly number[];
  onPress: (module: LearnerModule) => void;
}

/** One of the learner's modules in a skill, or the heading of a section of them. */
export const SkillModuleListRow = ({ row, offlineIds, onPress }: Props) =>
  row instanceof LearnerModule ? (
    <ModuleListItem
      rowData={row}
      showAll
      showUnEnrollButton={row.canShowUnenroll()}
      availableOffline={!!offlineIds?.includes(row.moduleId)}
      onPress={onPress}
    />
  ) : (
    <ModuleSectionHeader {...row} />
  );
