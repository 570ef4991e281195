import { MySkillsGrid } from './MySkillsGrid';
import type { MySkillsListProps } from './MySkillsListProps';
import { MySkillsStrip } from './MySkillsStrip';

/** The skills that the learner holds, where they pin and assess them. */
export function MySkillsListView(props: MySkillsListProps) {
  return props.horizontal ? <MySkillsStrip {...props} /> : <MySkillsGrid {...props} />;
}
