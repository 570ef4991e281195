import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { PriceTag } from '@/components/views/modules/cards/parts/PriceTag';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  module: LearnerModule;
  /** Without its price, it would pass for free. */
  isPriceKnown: boolean;
  versionPicker: ReactNode;
  /** Known once the activities have been looked at. */
  languageCount: number;
}

export function ModuleDetailsCard({ module, isPriceKnown, versionPicker, languageCount }: Props) {
  return (
    <View style={CommonStyles.readingColumn}>
      <View style={styles.card}>
        <View style={styles.heading}>
          {/* The card doesn't scroll away: at twice its size a long name would leave the tabs no room. */}
          <AppText
            role="heading"
            type={TextType.LBOLD}
            maxFontSizeMultiplier={1.4}
            numberOfLines={linesInLargeFont(2)}
            style={styles.name}
          >
            {module.name}
          </AppText>
          {isPriceKnown && <PriceTag module={module} />}
        </View>
        {versionPicker}
        <View style={styles.labels}>
          {!!module.skillName && <TagView text={module.skillName} />}
          <Kind module={module} />
        </View>
        {languageCount > 1 && (
          <AppText type={TextType.SNORMAL} style={styles.muted}>
            {stringTemplateParser(texts().module.langSelectionAvailability, {
              langCount: languageCount,
            })}
          </AppText>
        )}
      </View>
    </View>
  );
}

function Kind({ module }: Pick<Props, 'module'>) {
  const name = module.getModuleTypeName();
  const uri = module.moduleTypeImageUrl;
  // Some records carry only the name of a web icon there.
  if (uri && /^https?:\/\//.test(uri))
    return <Picture source={{ uri }} resizeMode="contain" accessibilityLabel={name} style={styles.logo} />;
  return (
    <AppText type={TextType.XSBOLD} uppercase style={[styles.muted, styles.kind]}>
      {name}
    </AppText>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: {
    ...CommonStyles.shadowView,
    gap: 10,
    margin: 16,
    marginBottom: 8,
    padding: 16,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  heading: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  name: { flex: 1, color: Theme.TEXTCOLORFOUR },
  labels: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  logo: { width: 90, height: 25 },
  kind: { flexShrink: 1, textAlign: 'center', letterSpacing: 0.4 },
  muted: { color: Theme.NEUTRALCOLOR },
});
