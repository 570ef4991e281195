import { useMemo } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { READING_WIDTH } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import type { ExplorableSkill } from '@/models/skill/ExplorableSkill';

import { ExplorableSkillTile } from './ExplorableSkillTile';
import type { SkillGroup } from './groupSkills';

interface Props {
  groups: SkillGroup[];
  onSelectSkill: (skill: ExplorableSkill) => void;
  onSkillOpen: (skill: ExplorableSkill) => void;
}

/** A programme's heading, or two tiles. */
type Row = string | ExplorableSkill[];

const SPACE = 7.5;

/** Row by row, not by programme: one programme may hold hundreds of skills. */
export function ExplorableSkillList({ groups, ...handlers }: Props) {
  const rows = useMemo(() => groups.flatMap(rowsOf), [groups]);
  const tileWidth = (Math.min(useWindowDimensions().width, READING_WIDTH) - 6 * SPACE) / 2;
  // Not an aspect ratio: a long name in a large font makes its row higher.
  const minHeight = tileWidth / 1.9 + 2 * SPACE;

  const renderRow = (row: Row) =>
    typeof row === 'string' ? (
      <AppText role="heading" type={TextType.BOLD} style={styles.heading}>
        {row}
      </AppText>
    ) : (
      <View style={[styles.pair, { minHeight }]}>
        {row.map((skill, column) => (
          <View key={column} style={styles.half}>
            <ExplorableSkillTile {...handlers} skillData={skill} isSelected={skill.isSelected()} />
          </View>
        ))}
      </View>
    );

  return (
    <PagedList
      data={rows}
      renderItem={renderRow}
      getItemType={(row) => typeof row}
      contentContainerStyle={styles.list}
    />
  );
}

const rowsOf = ({ programName, skills }: SkillGroup): Row[] => [
  `${programName} (${skills.length})`,
  ...Array.from({ length: Math.ceil(skills.length / 2) }, (_, row) => skills.slice(2 * row, 2 * row + 2)),
];

const styles = AppStyleSheet.create({
  list: { paddingHorizontal: SPACE, paddingBottom: 16 },
  heading: { paddingTop: 16, paddingHorizontal: SPACE },
  pair: { flexDirection: 'row' },
  half: { width: '50%' },
});
