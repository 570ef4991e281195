import { useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';

import { DropDownModal } from '@/components/dialogs/DropDownModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { DropDownSelectorButton } from '@/components/labels/DropDownSelectorButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';

interface Props {
  title: string;
  choices: { id: number; display: string }[];
  chosenId: number;
  onChoose: (id: number) => void;
  buttonStyle?: StyleProp<ViewStyle>;
}

/** The heading of a section, and what it shows. */
export function Picker({ title, choices, chosenId, onChoose, buttonStyle }: Props) {
  const list = useRef<ModalHandle>(null);
  const chosen = choices.find(({ id }) => id === chosenId);
  return (
    <View style={styles.section}>
      <AppText role="heading" type={TextType.SEMIBOLD}>
        {title}
      </AppText>
      <DropDownSelectorButton
        text={chosen?.display ?? ''}
        containerStyle={[styles.button, buttonStyle]}
        onPress={() => list.current?.open()}
      />
      <DropDownModal
        ref={list}
        data={choices}
        activeId={chosenId}
        accessibilityLabel={title}
        onItemSelect={({ id }) => {
          list.current?.close();
          onChoose(id);
        }}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  section: { paddingHorizontal: 16, gap: 12 },
  button: { marginTop: 0 },
});
