import type { ScreenNavigator } from '@/core/navigateTo';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';

import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { adaptiveBand } from '@/components/views/journeys/items/adaptiveBand';
import { JourneyLearningItemRow } from '@/components/views/journeys/items/JourneyLearningItemRow';
import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import { JourneyPathConnector } from '@/components/views/journeys/path/JourneyPathConnector';
import { PathArrow } from '@/components/views/journeys/path/PathArrow';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { JourneyLearningItem } from '@/models/journey/JourneyLearningItem';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  groups: JourneyLearningItem[];
  navigation: ScreenNavigator;
}

/** All items but the first, folded into a pile until the learner taps it. */
export function GroupedLearningItemsStack({ groups, navigation }: Props) {
  const [isExpanded, setExpanded] = useState(false);
  if (!isExpanded)
    return (
      <Pile
        groups={groups}
        onPress={() => {
          LayoutAnimation.configureNext(UNFOLDING);
          setExpanded(true);
        }}
      />
    );
  return (
    <AppView animate animation="fadeIn" duration={UNFOLDING_MS}>
      {groups.map((item) => (
        <JourneyLearningItemRow key={item.moduleId} item={item} navigation={navigation} />
      ))}
    </AppView>
  );
}

function Pile({ groups, onPress }: { groups: JourneyLearningItem[]; onPress: () => void }) {
  const { adaptiveJourney, terms } = texts();
  const isDone = groups.every(
    ({ isComplete, completionPercentage }) => isComplete && completionPercentage === 100,
  );
  const marginTop = groups.length >= 3 ? 51 : 41;
  const text = stringTemplateParser(adaptiveJourney.moreModules, {
    length: groups.length,
    module: groups.length === 1 ? terms.module : terms.modules,
  });
  return (
    <View style={CommonStyles.flexRow}>
      <JourneyPathConnector state={isDone ? 'completed' : 'notStarted'} markAt={marginTop + CARD / 2} />
      <PathArrow color={Theme.JOURNEY_PRIMARY} style={{ marginTop: marginTop + CARD / 2 - 8 }} />
      <AppTouchable
        touchableNeutral
        testID="folded-items"
        aria-expanded={false}
        style={[styles.pile, { marginTop }]}
        onPress={onPress}
      >
        {groups.slice(0, Layout.NUMBER_OF_ITEMS_IN_GROUP).map(({ moduleId, moduleImageUrl }, index) => (
          <View
            key={moduleId}
            style={[
              styles.card,
              {
                zIndex: -index,
                opacity: 1 - 0.3 * index,
                transform: [{ translateY: -9 * index }, { scale: 1 - 0.1 * index }],
              },
            ]}
          >
            <ThumbnailImage
              source={moduleImageUrl ? { uri: moduleImageUrl } : AppImages.placeholderImage}
              style={StyleSheet.absoluteFill}
            />
            <LinearGradient {...adaptiveBand()} style={StyleSheet.absoluteFill} />
          </View>
        ))}
        <AppText type={TextType.SEMIBOLD} style={styles.text}>
          {text}
        </AppText>
      </AppTouchable>
    </View>
  );
}

const { Theme } = CurrentTheme;
const CARD = Layout.STACK_ITEM_HEIGHT;
const UNFOLDING_MS = 450;
const UNFOLDING = LayoutAnimation.create(UNFOLDING_MS, 'easeOut', 'opacity');

const styles = AppStyleSheet.create({
  pile: { flex: 1, minHeight: CARD, justifyContent: 'center' },
  card: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderRadius: 3 },
  text: { padding: 12, color: Theme.WHITE },
});
