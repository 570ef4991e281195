import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { APP_BUTTON_SECONDARY_BORDER_RADIUS, CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { InfoTooltip } from '@/components/tooltip/InfoTooltip';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AddButton } from './AddButton';
import { AppButton, ButtonTypes } from './AppButton';
import { ChoiceChip } from './ChoiceChip';
import { FloatingButton } from './FloatingButton';

const { Theme } = CurrentTheme;
const tell = (text: string) => () => showNotice({ text, duration: 'short' });
const onPress = tell('Pressed');
const neutral = { buttonNeutral: true, onPress };
const withGlyph = { ...neutral, fontIcon: true, tintColor: Theme.WHITE };

export function ButtonsGallery() {
  return (
    <>
      <Specimen title="Types (on iOS the title alone)" layout="row">
        <AppButton title="Enrol" onPress={onPress} />
        <AppButton title="Approve" type={ButtonTypes.SUCCESS} onPress={onPress} />
        <AppButton title="Delete" type={ButtonTypes.ALERT} onPress={onPress} />
        <AppButton title="Remind" type={ButtonTypes.WARNING} onPress={onPress} />
        <AppButton title="Later" type={ButtonTypes.INFO} onPress={onPress} />
        <AppButton title="Disabled" disabled onPress={onPress} />
      </Specimen>

      <Specimen title="Neutral: a box everywhere, with icon or spinner" layout="row">
        <AppButton {...withGlyph} title="Download" image={AppImages.downloadSVG} />
        <AppButton {...withGlyph} title="Back" image={AppImages.backSVG} directionSense />
        <AppButton {...withGlyph} title="Filter" image={AppImages.filter} isRightSidedIcon />
        <AppButton {...neutral} title="Saving" showSpinner />
        <AppButton {...withGlyph} title="Download" image={AppImages.downloadSVG} showSpinner />
        <AppButton
          {...neutral}
          title="Pill"
          textUppercase
          textType={TextType.SBOLD}
          containerStyle={styles.pill}
        />
      </Specimen>

      <Specimen title="Full width, long titles">
        <AppButton {...neutral} title="Start learning" textType={TextType.BOLD} />
        <AppButton
          {...neutral}
          title="Teilnahmebescheinigung für die Arbeitssicherheitsunterweisung herunterladen"
        />
        <AppButton
          {...neutral}
          numberOfLines={2}
          title="Teilnahmebescheinigung für die Arbeitssicherheitsunterweisung herunterladen"
        />
      </Specimen>

      <Specimen title="Chips to choose from" layout="row">
        <ChoiceChip text="Modules" isChosen onPress={onPress} />
        <ChoiceChip text="Articles" isChosen={false} onPress={onPress} />
      </Specimen>

      <Specimen title="After a title" layout="row">
        <AppText type={TextType.BOLD}>Certificates</AppText>
        <AddButton label="Add" onPress={onPress} />
      </Specimen>

      <Specimen title="Touchables and the floating button">
        <View style={[styles.card, CommonStyles.shadowView]}>
          <AppTouchable highlight style={styles.row} onPress={onPress} onLongPress={tell('Held')}>
            <AppText style={CommonStyles.flex}>Ripple, on iOS a highlight</AppText>
            <InfoTooltip text="A touchable inside another one takes its own presses." />
          </AppTouchable>
          <AppTouchable touchableNeutral style={styles.row} onPress={onPress}>
            <AppText>Fade</AppText>
          </AppTouchable>
          <AppTouchable noFeedback style={styles.row} onPress={onPress}>
            <AppText>No feedback</AppText>
          </AppTouchable>
          <FloatingButton label="New post" onPress={onPress} />
        </View>
      </Specimen>
    </>
  );
}

const styles = AppStyleSheet.create({
  pill: { borderRadius: APP_BUTTON_SECONDARY_BORDER_RADIUS },
  card: { borderRadius: 5, backgroundColor: Theme.WHITE },
  row: { minHeight: 48, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center' },
});
