import { View } from 'react-native';

import { AppCheckBox, type AppCheckBoxProps } from './AppCheckBox';

export interface RadioButton {
  text?: string;
  isSelected?: boolean;
  disabled?: boolean;
}

interface Props<Item extends RadioButton> extends Pick<AppCheckBoxProps, 'textType' | 'textStyle' | 'style'> {
  radioButtonsData: readonly Item[];
  /** The choice is the owner's: this hands it the items with the new one selected. */
  onChange: (items: Item[]) => void;
  radioButtonColor?: string;
  /** The texts stand after their buttons. */
  isRightSidedText?: boolean;
}

/** A few choices, of which one holds. */
export function RadioButtonGroup<Item extends RadioButton>({
  radioButtonsData: items,
  onChange,
  radioButtonColor,
  isRightSidedText = false,
  ...look
}: Props<Item>) {
  return (
    <View role="radiogroup">
      {items.map((item, index) => (
        <AppCheckBox
          key={index}
          {...look}
          leftText={isRightSidedText ? undefined : item.text}
          rightText={isRightSidedText ? item.text : undefined}
          multiSelectOptionEnabled={false}
          isChecked={!!item.isSelected}
          disabled={item.disabled}
          checkBoxColor={radioButtonColor}
          onPress={() => onChange(items.map((each) => ({ ...each, isSelected: each === item })))}
        />
      ))}
    </View>
  );
}
