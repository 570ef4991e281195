import { useLatestCallback } from '@/core/base/useLatestCallback';
import type { Skill } from '@/models/skill/Skill';

import { SkillCard } from './SkillCard';
import { TileList, type TileListOptions } from './TileList';

interface Props extends TileListOptions {
  skillsData: readonly Skill[];
  onPress: (skill: Skill) => void;
}

export function SkillCardList({ skillsData, onPress, ...options }: Props) {
  const open = useLatestCallback(onPress);
  return (
    <TileList
      {...options}
      items={skillsData}
      keyOf={({ skillId }) => skillId}
      renderTile={(skill) => <SkillCard rowData={skill} horizontal={options.horizontal} onPress={open} />}
    />
  );
}
