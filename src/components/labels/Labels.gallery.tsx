/*
 * Lays out the labels of this folder in their main variants, grouped into specimens, for checking
 * by eye. Everything is fed with fixed values, and the pressable ones share one handler, so the
 * gallery holds no state. The samples lean towards the edges: long words, large counts, no count
 * at all, and colours that replace the defaults.
 */
import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { Glyph } from '@/components/images/Glyph';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { BetaTag } from './BetaTag';
import { CountBadge } from './CountBadge';
import { DropDownSelectorButton } from './DropDownSelectorButton';
import { InfoBanner } from './InfoBanner';
import { SelectorBox } from './SelectorBox';
import { TagView } from './TagView';
import { WidgetHeader } from './WidgetHeader';

const { Theme } = CurrentTheme;
/**
 * The first word alone is long and has no space to break at, so it shows how each label cuts off
 * or wraps its text.
 */
const LONG = 'Arbeitssicherheitsunterweisungen für Führungskräfte im Außendienst';
/**
 * A press changes nothing in the gallery, so the notice is the only sign that it arrived.
 */
const onPress = () => showNotice({ text: 'Pressed', duration: 'short' });

/**
 * The counts also serve as React keys, so a number may stand in that list only once. Of the
 * badges, 0 is a bare dot, 3 keeps the basic width, and from 12 on each goes through the widening
 * for further digits. The last badge gets no count and is a dot through its default. Of the two
 * banners, only the second has a long text, so only its glyph can be pressed. A tag needs
 * `disabled={false}` besides `onPress`, and `tintColor` reaches the icon but not the text.
 */
export function LabelsGallery() {
  return (
    <>
      <Specimen title="Widget headers" layout="bleed">
        <View>
          <WidgetHeader title="Trending Modules" onRightButtonPress={onPress} />
          <WidgetHeader title="My To-Do" count={5} onTitlePress={onPress} onRightButtonPress={onPress} />
          <WidgetHeader
            title={LONG}
            count={1234}
            rightButtonText="Alle anzeigen"
            onRightButtonPress={onPress}
          />
          <WidgetHeader
            title="On-the-job Training"
            count={2}
            showRightSideButton={false}
            customRenderer={() => <BetaTag containerStyle={styles.afterTitle} />}
          />
        </View>
      </Specimen>

      <Specimen title="Tags" layout="row">
        <TagView text="Compulsory" />
        <TagView text={4.5} icon={AppImages.rating} tintColor={Theme.WARNING} />
        <TagView text={1234} />
        <TagView text="Completed" icon={AppImages.tickSVG} ctrStyle={styles.completed} />
        <TagView text="Press me" disabled={false} onPress={onPress} />
        <TagView text={`${LONG} und in der Zentrale`} icon={AppImages.bookSVG} />
      </Specimen>

      <Specimen title="Info banners">
        <InfoBanner infoShort="Posts are checked before they appear" />
        <InfoBanner infoShort={LONG} infoTitle="Unterweisungen" infoLong={`${LONG}. `.repeat(4)} />
      </Specimen>

      <Specimen title="Count badges">
        <View style={styles.badges}>
          {[0, 3, 12, 128, 1234].map((count) => (
            <View key={count}>
              <Glyph name={AppImages.chatUnfilledSVG} />
              <CountBadge count={count} containerStyle={CommonStyles.chatNotification} />
            </View>
          ))}
          <View>
            <Glyph name={AppImages.notificationUnFilled} />
            <CountBadge containerStyle={styles.dot} />
          </View>
        </View>
      </Specimen>

      <Specimen title="Selector boxes and pills">
        <SelectorBox placeholder="Select a skill" onPress={onPress} />
        <SelectorBox text={LONG} onPress={onPress} />
        <SelectorBox shape="pill" text="This month" onPress={onPress} />
      </Specimen>

      <Specimen title="Drop-down buttons" layout="row">
        <DropDownSelectorButton text="4 weeks" containerStyle={styles.noMargin} onPress={onPress} />
        <DropDownSelectorButton
          text={LONG}
          canRenderGradient={false}
          containerStyle={styles.noMargin}
          onPress={onPress}
        />
        <DropDownSelectorButton
          text="Department"
          canRenderGradient={false}
          canUppercaseText={false}
          arrowColor={Theme.TEXTCOLORFIVE}
          containerStyle={styles.noMargin}
          innerContainerStyle={styles.bordered}
          textStyle={styles.darkText}
          onPress={onPress}
        />
      </Specimen>
    </>
  );
}

/**
 * Each of these overrides a default of the label it is given to. `dot` shrinks the badge from 14
 * to 8; the badge's radius of 14 is still more than half of that, so it stays round. `noMargin`
 * takes away the 20 points a drop-down button keeps above itself. `bordered` makes the pill white,
 * which is why that sample also passes a dark text and arrow: their defaults are chosen for the
 * brand colour. `completed` needs no such help, as a tag picks its text colour from its
 * background.
 */
const styles = AppStyleSheet.create({
  afterTitle: { marginStart: 8 },
  completed: { backgroundColor: Theme.SUCCESS },
  badges: { flexDirection: 'row', gap: 32, paddingTop: 4 },
  dot: { width: 8, height: 8, top: 2, end: 4, backgroundColor: Theme.NOTIFICATIONDOT },
  noMargin: { marginTop: 0 },
  bordered: { borderWidth: 1, borderColor: Theme.SILVER, backgroundColor: Theme.WHITE },
  darkText: { color: Theme.TEXTCOLORFIVE },
});
