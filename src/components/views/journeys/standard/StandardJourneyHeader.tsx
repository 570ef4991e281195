import { useRef } from 'react';
import { View } from 'react-native';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { TagView } from '@/components/labels/TagView';
import { ProgressIndicator } from '@/components/progress/ProgressIndicator';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import type { Journey } from '@/models/journey/Journey';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CongratulationCard } from './CongratulationCard';
import { JourneyDescriptionModal } from './JourneyDescriptionModal';

interface Props {
  journey: Journey;
  /** In per cent. */
  progress: number;
  navigation: Navigator;
}

/** What kind of journey it is and what it is about, above how far the learner has come. */
export function StandardJourneyHeader({ journey, progress, navigation }: Props) {
  const description = useRef<ModalHandle>(null);
  const { adaptiveJourney, journey: words, module } = texts();
  const { scorecardId } = journey;
  const hasScorecard = ApplicationConfiguration.isJourneyScoreCardEnabled && journey.hasMobileScorecard();

  return (
    <View style={[CommonStyles.readingColumn, styles.header]}>
      <View style={styles.line}>
        <TagView
          text={words.standardJourney}
          textType={TextType.SSEMIBOLD}
          icon={AppImages.journeyFlag}
          ctrStyle={styles.kind}
        />
        {!!journey.description && (
          <AppTouchable
            borderLessRipple
            aria-label={module.moduleDescription}
            style={CommonStyles.topBarButtonContainer}
            onPress={() => description.current?.open()}
          >
            <Glyph name={AppImages.information} size={20} />
          </AppTouchable>
        )}
        {hasScorecard && (
          <AppTouchable
            touchableNeutral
            style={styles.scorecard}
            onPress={() =>
              navigateTo(navigation, RouteNames.JOURNEY_SCORECARD_WEBVIEW, {
                journeyData: journey,
                scorecardId,
              })
            }
          >
            <AppText type={TextType.SEMIBOLD} style={styles.link}>
              {adaptiveJourney.scorecard}
            </AppText>
          </AppTouchable>
        )}
      </View>
      {progress === 100 ? (
        <CongratulationCard journey={journey} />
      ) : (
        <View style={styles.progress}>
          <ProgressIndicator progress={progress} accessibilityLabel={words.usersCompletion} />
          <AppText type={TextType.SEMIBOLD} style={CommonStyles.flex}>
            {words.usersCompletion}
          </AppText>
        </View>
      )}
      <JourneyDescriptionModal ref={description} description={journey.description} />
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  header: { gap: 8, paddingTop: 8, paddingHorizontal: 16, paddingBottom: 16 },
  line: { minHeight: TOUCH_TARGET, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  kind: {
    alignSelf: 'center',
    flexShrink: 1,
    minHeight: 30,
    borderRadius: 6,
    backgroundColor: Theme.STANDARD_JOURNEY,
  },
  scorecard: { minHeight: TOUCH_TARGET, marginStart: 'auto', paddingStart: 16, justifyContent: 'center' },
  link: { color: brandOn(Theme.WHITE) },
  progress: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Theme.BORDER2,
  },
});
