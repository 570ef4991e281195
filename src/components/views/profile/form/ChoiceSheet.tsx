import { useRef } from 'react';
import { FlatList } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { ModalBox, type ModalRef } from '@/components/dialogs/ModalBox';
import { useIsAtTop } from '@/components/dialogs/useIsAtTop';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { fontScale } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { Choice } from '@/components/views/profile/record/profileRows';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { accentOn, addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  ref: ModalRef;
  label: string;
  choices: readonly Choice[];
  chosenId?: number;
  /** At each tap. The sheet stays open until the user is done. */
  onChoose: (id: number) => void;
}

/** What stands for no choice. The server knows it by this id. */
const NO_CHOICE = -1;

/** The values of one of the organisation's own fields. */
export function ChoiceSheet({ ref, label, choices, chosenId = NO_CHOICE, onChoose }: Props) {
  const list = useRef<FlatList>(null);
  const { isAtTop, scrollProps, reset } = useIsAtTop();

  const placeholder = stringTemplateParser(texts().profile.selectLabel, { label });
  const items = [{ listItemId: NO_CHOICE, listItemValue: placeholder }, ...choices];
  const height = Math.round(48 * Math.max(1, fontScale()));

  function showChosenRow(listHeight: number) {
    const top = items.findIndex(({ listItemId }) => listItemId === chosenId) * height;
    if (top + height > listHeight)
      list.current?.scrollToOffset({ offset: top - (listHeight - height) / 2, animated: false });
  }

  return (
    <ModalBox
      ref={ref}
      position="bottom"
      swipeToClose={isAtTop}
      accessibilityLabel={placeholder}
      style={styles.sheet}
      onClosed={reset}
    >
      <FlatList
        ref={list}
        role="radiogroup"
        bounces={false}
        data={items}
        keyExtractor={({ listItemId }) => String(listItemId)}
        getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
        onLayout={({ nativeEvent }) => showChosenRow(nativeEvent.layout.height)}
        renderItem={({ item: { listItemId, listItemValue } }) => {
          const isChosen = listItemId === chosenId;
          return (
            <AppTouchable
              role="radio"
              aria-checked={isChosen}
              style={[styles.choice, { height }, isChosen && styles.chosen]}
              onPress={() => onChoose(listItemId)}
            >
              <AppText
                type={isChosen ? TextType.SEMIBOLD : TextType.NORMAL}
                numberOfLines={1}
                style={styles.text}
              >
                {listItemValue}
              </AppText>
              {isChosen && <Glyph name={AppImages.tickSVG2} color={accentOn(CurrentTheme.Theme.WHITE)} />}
            </AppTouchable>
          );
        }}
        {...scrollProps}
      />
      <AppButton
        buttonNeutral
        title={texts().common.doneText}
        textType={TextType.BOLD}
        containerStyle={styles.done}
        onPress={() => ref.current?.close()}
      />
    </ModalBox>
  );
}

const styles = AppStyleSheet.create({
  sheet: { maxWidth: 500, maxHeight: '60%', paddingTop: 16, paddingBottom: 16 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 24 },
  chosen: { backgroundColor: addAlphaToColor(CurrentTheme.Theme.PRIMARYCOLOR, 0.04) },
  text: { flex: 1 },
  done: { alignSelf: 'center', width: 200, marginTop: 16 },
});
