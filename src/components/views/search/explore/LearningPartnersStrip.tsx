import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { ModuleGroupHeading } from '@/components/views/modules/explore/ModuleGroupHeading';
import { CardRow } from '@/components/widgets/CardRow';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { LearningPartnerCard } from './LearningPartnerCard';
import type { LearningPartner } from './RecommendationApi';

interface Props {
  learningPartners: LearningPartner[];
  navigation: Navigator;
}

export function LearningPartnersStrip({ learningPartners, navigation }: Props) {
  if (learningPartners.length === 0) return null;
  return (
    <View style={styles.strip}>
      <ModuleGroupHeading headingText={texts().module.learningPartnersTitle} />
      <CardRow
        data={learningPartners}
        // Not every partner has an id, and the list never changes.
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <LearningPartnerCard partner={item} navigation={navigation} />}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  strip: {
    gap: 7,
    paddingBottom: 7,
    borderBottomWidth: 1,
    borderBottomColor: CurrentTheme.Theme.PALEGREYTWO,
  },
});
