import { ActivityIndicator } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  /** The server has a record of this viewing. */
  isAnalyticsCreated: boolean;
  isArtifactCompleted: boolean;
  /** The video can't be played here. */
  disabledMarkAsDone: boolean;
  /** It shrinks to its glyph, out of the reader's way. */
  isScrolling: boolean;
  isAbovePlayer: boolean;
  onPress: () => void;
}

/** The button that floats over an artifact and leads to its rating. */
export function ArtifactActionsView(props: Props) {
  const { isAnalyticsCreated, isArtifactCompleted, disabledMarkAsDone, isScrolling } = props;
  const insets = useSafeAreaInsets();
  const { completed, markAsDone, pleaseWait } = texts().artifact;
  const isWaiting = !isAnalyticsCreated && !isArtifactCompleted && !disabledMarkAsDone;
  const isPale = !isArtifactCompleted && (isWaiting || disabledMarkAsDone);
  const label = isArtifactCompleted ? completed : isWaiting ? pleaseWait : markAsDone;

  return (
    <AppTouchable
      touchableNeutral
      aria-label={label}
      disabled={!isAnalyticsCreated || disabledMarkAsDone}
      onPress={props.onPress}
      style={[
        styles.pill,
        { bottom: props.isAbovePlayer ? 16 : 20 + insets.bottom },
        isArtifactCompleted && styles.completed,
        isPale && styles.pale,
        !isScrolling && styles.labelled,
      ]}
    >
      {!isWaiting && <Glyph name={AppImages.tickSVG2} size={24} color={isPale ? Theme.GREY4 : onBrand} />}
      {isWaiting && isScrolling && <ActivityIndicator aria-hidden size="small" color={Theme.GREY4} />}
      {!isScrolling && (
        <AppText uppercase type={TextType.SEMIBOLD} style={[styles.label, isPale && styles.paleLabel]}>
          {label}
        </AppText>
      )}
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;
const onBrand = whiteIfVisibleOn(Theme.PRIMARYCOLOR);

const styles = AppStyleSheet.create({
  pill: {
    ...CommonStyles.shadowView,
    position: 'absolute',
    end: 16,
    minWidth: TOUCH_TARGET,
    maxWidth: '90%',
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: TOUCH_TARGET / 2,
    backgroundColor: Theme.PRIMARYCOLOR,
  },
  labelled: { paddingHorizontal: 16 },
  completed: { backgroundColor: Theme.SUCCESS },
  pale: { borderWidth: 1, borderColor: Theme.GREY4, backgroundColor: Theme.WHITE },
  label: { flexShrink: 1, color: onBrand },
  paleLabel: { color: Theme.GREY4 },
});
