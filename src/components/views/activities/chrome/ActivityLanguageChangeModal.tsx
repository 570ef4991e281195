import { useState } from 'react';
import { Easing, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { CloseButton } from '@/components/dialogs/CloseButton';
import { ModalBox } from '@/components/dialogs/ModalBox';
import { ModalScrollView } from '@/components/dialogs/ModalScrollView';
import { modalShadow } from '@/components/dialogs/modalShadow';
import { useIsAtTop } from '@/components/dialogs/useIsAtTop';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { ContentLanguageOption } from '@/components/views/activities/utils/contentLanguages';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  /** The owner closes it in both callbacks. */
  isOpen: boolean;
  languages: ContentLanguageOption[];
  selectedLanguageId: string;
  /** Also for the language that is already shown. */
  onChangeLanguage: (language: ContentLanguageOption) => void;
  canShowCancel?: boolean;
  /** Cancelled, or swiped away. */
  onCancel: () => void;
  title?: string;
}

/** Asks in which language an activity is to be shown. */
export function ActivityLanguageChangeModal(props: Props) {
  const { isOpen, languages, selectedLanguageId, canShowCancel = true, onCancel } = props;
  const { common, activity } = texts();
  const title = props.title ?? activity.readActivityIn;
  const { isAtTop, scrollProps, reset } = useIsAtTop();
  const [pickedId, setPickedId] = useState<string>();
  // The variant that is shown may be in a language that the organisation doesn't offer.
  const picked = languages.find(({ id }) => id === (pickedId ?? selectedLanguageId)) ?? languages[0];

  return (
    <ModalBox
      isOpen={isOpen}
      accessibilityLabel={title}
      backButtonClose={false}
      backdropPressToClose={false}
      swipeToClose={isAtTop}
      backdropColor={Theme.WHITE}
      backdropOpacity={0.4}
      easing={elastic}
      style={styles.box}
      onClosed={() => {
        reset();
        setPickedId(undefined);
        if (isOpen) onCancel();
      }}
    >
      <View style={styles.titleRow}>
        <AppText role="heading" type={TextType.SEMIBOLD} style={styles.title}>
          {title}
        </AppText>
        {canShowCancel && <CloseButton size={15} color={Theme.BLACK} onPress={onCancel} />}
      </View>
      <ModalScrollView {...scrollProps} role="radiogroup">
        {languages.map((language, index) => (
          <LanguageRow
            key={index}
            label={language.label}
            isPicked={language === picked}
            onPress={() => setPickedId(language.id)}
          />
        ))}
      </ModalScrollView>
      <View style={styles.actions}>
        {canShowCancel && (
          <AppTouchable style={styles.cancel} onPress={() => onCancel()}>
            <AppText type={TextType.SEMIBOLD} style={styles.cancelText}>
              {common.cancelText}
            </AppText>
          </AppTouchable>
        )}
        <AppButton
          buttonNeutral
          title={texts().filter.applyText}
          textType={TextType.SEMIBOLD}
          containerStyle={styles.apply}
          onPress={() => picked && props.onChangeLanguage(picked)}
        />
      </View>
    </ModalBox>
  );
}

function LanguageRow({
  label,
  isPicked,
  onPress,
}: {
  label: string;
  isPicked: boolean;
  onPress: () => void;
}) {
  return (
    <AppTouchable role="radio" aria-checked={isPicked} style={styles.row} onPress={onPress}>
      <AppText style={styles.label}>{label}</AppText>
      <Glyph
        name={isPicked ? AppImages.tickSVG : AppImages.radioUnSelectedSVG}
        size={22}
        color={isPicked ? Theme.SUCCESS : Theme.NEUTRALCOLOR}
      />
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;
const elastic = Easing.elastic(0.5);

const styles = AppStyleSheet.create({
  box: { ...modalShadow(), width: '90%', maxWidth: 500, maxHeight: '90%', paddingVertical: 8 },
  titleRow: { minHeight: 50, flexDirection: 'row', alignItems: 'center', paddingStart: 16, paddingEnd: 5 },
  title: { flex: 1, color: Theme.BLACK },
  row: { minHeight: 45, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  label: { flex: 1, color: Theme.TEXTCOLOR },
  actions: {
    minHeight: 60,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'flex-end',
    columnGap: 8,
    paddingHorizontal: 16,
  },
  cancel: { minHeight: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: 16 },
  cancelText: { color: brandOn(Theme.WHITE) },
  apply: { minWidth: 100, minHeight: 35 },
});
