import { View } from 'react-native';

import { ChoiceChip } from '@/components/buttons/ChoiceChip';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';

interface Props {
  labels: string[];
  activeIndex: number;
  onChoose: (index: number) => void;
}

export const PillTabs = ({ labels, activeIndex, onChoose }: Props) => (
  <View role="tablist" style={[CommonStyles.readingColumn, styles.row]}>
    {labels.map((label, index) => (
      <ChoiceChip
        key={label}
        role="tab"
        text={label}
        isChosen={index === activeIndex}
        style={CommonStyles.flex}
        onPress={() => onChoose(index)}
      />
    ))}
  </View>
);

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', gap: 16, paddingTop: 16, paddingBottom: 4, paddingHorizontal: 16 },
});
