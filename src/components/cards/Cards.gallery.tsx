import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';

import { FoldingCard } from './FoldingCard';

const LONG = 'Arbeitssicherheitsunterweisungen für Führungskräfte im Außendienst';

export const CardsGallery = () => (
  <Specimen title="Cards that fold open">
    <View style={styles.cards}>
      <FoldingCard itemKey={1} heading={<Heading text="Folded" />}>
        <AppText>What the heading keeps back.</AppText>
      </FoldingCard>
      <FoldingCard itemKey={2} startsOpen heading={<Heading text={LONG} />}>
        <AppText>What the heading keeps back.</AppText>
      </FoldingCard>
      <FoldingCard
        itemKey={3}
        heading={<Heading text="With a footer" />}
        footer={
          <View style={styles.footer}>
            <AppButton buttonNeutral title="Start" onPress={() => showNotice({ text: 'Pressed' })} />
          </View>
        }
      >
        <AppText>What the heading keeps back.</AppText>
      </FoldingCard>
    </View>
  </Specimen>
);

const Heading = ({ text }: { text: string }) => (
  <AppText type={TextType.SEMIBOLD} numberOfLines={1}>
    {text}
  </AppText>
);

const styles = AppStyleSheet.create({
  cards: { alignSelf: 'stretch', gap: 12 },
  footer: { alignItems: 'flex-end', padding: 12 },
});
