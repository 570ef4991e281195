import { ScrollView, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import type { Module } from '@/models/module/Module';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** What the organisation says about a module, as far as learners may see it. */
export function ModuleAttributesTabView({ moduleData: module }: { moduleData: Module }) {
  const attributes = module.getAvailablePublicAttributes(module.discoverabilityData.moduleAttributeValues);
  return (
    <ScrollView
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.page}
    >
      <AppText role="heading" type={TextType.BOLD}>
        {texts().module.moduleAttributesText}
      </AppText>
      {attributes.map(({ attributeId, attributeName, attributeValue }, index) => (
        <View key={`${attributeId}-${index}`} accessible style={styles.card}>
          <AppText type={TextType.SEMIBOLD} style={styles.name}>
            {attributeName}
          </AppText>
          <View style={styles.chip}>
            <AppText type={TextType.SNORMAL} style={styles.value}>
              {attributeValue}
            </AppText>
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  page: { ...CommonStyles.readingColumn, gap: 10, padding: 16, paddingBottom: 20 },
  card: {
    ...CommonStyles.shadowView,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 15,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  name: { flex: 1, color: Theme.TEXTCOLOR },
  chip: {
    maxWidth: '60%',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: Theme.BORDER,
  },
  value: { color: Theme.TEXTCOLOR },
});
