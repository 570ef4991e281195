import { useRef } from 'react';

import { SelectorBox, type SelectorBoxProps } from '@/components/labels/SelectorBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

import { DropDownModal, type DropDownModalProps } from './DropDownModal';
import type { ModalHandle } from './ModalBox';

type Props<Item extends object> = Omit<SelectorBoxProps, 'label'> & Omit<DropDownModalProps<Item>, 'ref'>;

/** Shows what is chosen, and opens the list of the choices. A choice closes the list. */
export function PickerField<Item extends object>({
  text,
  placeholder,
  shape,
  children,
  style,
  testID,
  onItemSelect,
  ...choices
}: Props<Item>) {
  const list = useRef<ModalHandle>(null);
  return (
    <>
      <SelectorBox
        {...{ text, placeholder, shape, children, style, testID }}
        label={choices.accessibilityLabel}
        onPress={() => list.current?.open()}
      />
      <DropDownModal<Item>
        modalStyle={styles.list}
        {...choices}
        ref={list}
        onItemSelect={(item, index) => {
          list.current?.close();
          onItemSelect(item, index);
        }}
      />
    </>
  );
}

const styles = AppStyleSheet.create({ list: { maxHeight: '70%' } });
