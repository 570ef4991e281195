import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { chip } from './CardTags';

export function VersionTag({ module }: { module: LearnerModule }) {
  if (!ApplicationConfiguration.isVersionEnabled || !module.isSelfPaced()) return null;
  if (!module.versionNumber || !module.isVersionEnabled()) return null;
  const text = `${texts().module.version} ${module.versionNumber}.0`;
  return <TagView text={text} ctrStyle={styles.tag} textStyle={styles.text} />;
}

const styles = AppStyleSheet.create({
  tag: { ...chip, backgroundColor: CurrentTheme.Theme.PALEGREY },
  text: { color: CurrentTheme.Theme.TEXTCOLOR },
});
