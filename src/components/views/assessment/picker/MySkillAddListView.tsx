import type { ScreenProps } from '@/navigation/slots';

import { PickSkills } from './PickSkills';
import { ReviewPicks } from './ReviewPicks';

/** Adds skills to the learner's own: first they pick, then they look over what they have picked. */
export function MySkillAddListView({ navigation, route }: ScreenProps<'MySkillAddListView'>) {
  const { response, selectedSkills } = route.params ?? {};
  return selectedSkills ? (
    <ReviewPicks picks={selectedSkills} navigation={navigation} />
  ) : (
    <PickSkills response={response} navigation={navigation} />
  );
}
