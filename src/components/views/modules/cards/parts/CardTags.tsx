import { View } from 'react-native';

import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { fontScale } from '@/components/text/fontScale';
import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  module: LearnerModule;
  skillOnly?: boolean;
}

/** The skill, and "Compulsory". A long skill gives way; in a large font the two get a line each. */
export function CardTags({ module, skillOnly }: Props) {
  const pack = texts();
  const { compulsoryText } = module.isClassRoomModule() ? pack.module : pack.common;
  const isCompulsory = !skillOnly && !!module.isMandatory;
  if (!module.skillName && !isCompulsory) return null;
  return (
    <View style={[styles.row, fontScale() > 1 && styles.wrapping]}>
      {!!module.skillName && <SkillTag name={module.skillName} />}
      {isCompulsory && <TagView text={compulsoryText} ctrStyle={chip} />}
    </View>
  );
}

export function SkillTag({ name }: { name: string }) {
  return (
    <TagView
      text={name}
      textType={TextType.XSSEMIBOLD}
      ctrStyle={styles.skill}
      textStyle={styles.skillText}
    />
  );
}

const { Theme } = CurrentTheme;

/** A card's tags are lower than the kit's. */
export const chip = { paddingVertical: 3, paddingHorizontal: 8 };

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  wrapping: { flexWrap: 'wrap' },
  skill: {
    ...chip,
    flexShrink: 1,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: Theme.SILVER,
    backgroundColor: Theme.WHITE,
  },
  skillText: { color: Theme.NEUTRALCOLOR },
});
