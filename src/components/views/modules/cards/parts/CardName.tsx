import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import type { LearnerModule } from '@/models/module/LearnerModule';

export function CardName({ module }: { module: LearnerModule }) {
  return (
    <AppText type={TextType.BOLD} numberOfLines={linesInLargeFont(2)} style={styles.name}>
      {module.name}
    </AppText>
  );
}

const styles = AppStyleSheet.create({ name: { flexShrink: 1 } });
