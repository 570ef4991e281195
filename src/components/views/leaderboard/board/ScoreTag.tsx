import { StyleSheet } from 'react-native';

import { TagView } from '@/components/labels/TagView';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** Somebody's points, in whole numbers. */
export const ScoreTag = ({ score }: { score?: number | null }) => (
  <TagView text={`${Math.round(score ?? 0)} Pts`} ctrStyle={styles.tag} textStyle={styles.text} />
);

const styles = StyleSheet.create({
  tag: { alignSelf: 'center', flexShrink: 0, backgroundColor: CurrentTheme.Theme.TAGBG },
  text: { color: CurrentTheme.Theme.NEUTRALCOLOR },
});
