import { View } from 'react-native';

import { TagView } from '@/components/labels/TagView';
import { WidgetHeader } from '@/components/labels/WidgetHeader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CardRow, useCardRow } from '@/components/widgets/CardRow';
import { texts } from '@/language/texts';

export function ArtifactSkillsAndTagView({ skills }: { skills: readonly string[] }) {
  const { row, scrollToStart } = useCardRow<string>();
  if (skills.length === 0) return null;

  return (
    <View>
      <WidgetHeader
        title={texts().artifact.skillsAndTag}
        showRightSideButton={false}
        onTitlePress={scrollToStart}
      />
      <CardRow
        ref={row}
        data={skills}
        initialNumToRender={10}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <TagView text={item} ctrStyle={styles.chip} />}
        contentContainerStyle={styles.chips}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  chips: { paddingStart: 16, paddingEnd: 6, paddingBottom: 8 },
  chip: { marginEnd: 10 },
});
