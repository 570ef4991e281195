import { AppCheckBox } from '@/components/filters/AppCheckBox';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { Utils } from '@/core/Utils';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  name: string;
  isSelected: boolean;
  /** The other list has it: a skill is either a strength or an opportunity. */
  isTaken: boolean;
  onPress: () => void;
}

export const CoachingSkillCheckboxRow = ({ name, isSelected, isTaken, onPress }: Props) => (
  <View style={isTaken && styles.taken}>
    <AppCheckBox
      isChecked={isSelected || isTaken}
      disabled={isTaken}
      checkBoxColor={visibleOn(CurrentTheme.Theme.BACKGROUNDCOLOR, CurrentTheme.Theme.SUCCESS)}
      rightText={Utils.capitalizeFirstLetter(name)}
      onPress={onPress}
    />
  </View>
);

const styles = AppStyleSheet.create({
  taken: { opacity: 0.3 },
});
