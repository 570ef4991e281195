import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';

import { type CoachedModule, groupByMetric } from './coachingModules';
import { ModuleCardItem } from './ModuleCardItem';

interface Props {
  modules: readonly CoachedModule[];
  navigation: Navigator;
  isReadOnly: boolean;
}

/** What the coach has chosen, under the KPI that it helps with. */
export function CoachedModules({ modules, navigation, isReadOnly }: Props) {
  const { acceptance, noModules } = texts().coach;
  const existing = modules.filter(({ moduleInfo }) => moduleInfo?.moduleId != null);
  if (existing.length === 0) return <AppText style={styles.none}>{noModules}</AppText>;
  return groupByMetric(existing).map(({ title, modules: inGroup }, index) => (
    <View key={index} style={styles.group}>
      <AppText role="heading" type={TextType.BOLD}>
        {title || acceptance.additionalCoachingSet}
      </AppText>
      {inGroup.map((module, place) => (
        <ModuleCardItem
          key={place}
          moduleData={module}
          navigation={navigation}
          isFromCoachingHistory={isReadOnly}
        />
      ))}
    </View>
  ));
}

const styles = AppStyleSheet.create({
  none: { textAlign: 'center', marginHorizontal: 16 },
  group: { gap: 12, paddingHorizontal: 16 },
});
