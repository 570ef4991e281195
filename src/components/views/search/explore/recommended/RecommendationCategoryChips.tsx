import { useState } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { RecommendationCategory as Category } from '@/models/codes/recommendationCategory';
import { AppImages } from '@/theme/AppImages';

import { Chip } from './Chip';

interface Props {
  categories: number[];
  selected?: number;
  onSelect: (category: number) => void;
}

/** One line of chips that unfolds to all of them. Folded, it never hides the chosen one. */
export function RecommendationCategoryChips({ categories, selected, onSelect }: Props) {
  const chosenFirst = (ids: number[]) => [
    ...ids.filter((id) => id === selected),
    ...ids.filter((id) => id !== selected),
  ];
  const [order, setOrder] = useState(() => chosenFirst(categories));
  const [isExpanded, setIsExpanded] = useState(false);
  const { showLess, showMore } = texts().mySkills;

  function toggle() {
    setOrder(chosenFirst);
    setIsExpanded(!isExpanded);
  }

  return (
    <View style={styles.row}>
      <View
        testID="categories-clipped"
        role="radiogroup"
        style={[styles.chips, !isExpanded && outlines.chipLine]}
      >
        {order.map((id) => (
          <Chip
            key={id}
            role="radio"
            text={labelOf(id)}
            isChosen={id === selected}
            onPress={() => onSelect(id)}
          />
        ))}
      </View>
      {order.length > 1 && (
        <AppTouchable
          borderLessRipple
          aria-label={isExpanded ? showLess : showMore}
          aria-expanded={isExpanded}
          style={CommonStyles.topBarButtonContainer}
          onPress={toggle}
        >
          <Glyph name={AppImages.downArrowSVG} style={isExpanded && styles.upwards} />
        </AppTouchable>
      )}
    </View>
  );
}

function labelOf(category: number) {
  const words = texts().recommendationCategories;
  const labels: Record<number, string> = {
    [Category.BASED_ON_YOUR_SEARCH]: words.yourRecentSearch,
    [Category.BASED_ON_YOUR_LIKES]: words.topicYouLike,
    [Category.BASED_ON_UDF]: words.peerLearningUdf,
    [Category.BASED_ON_SKILLS]: words.whatIsTrendingOnYourSkills,
    [Category.BASED_ON_NEWLY_ADDED_TO_SKILLS]: words.newlyAddedOnYourSkills,
    [Category.BASED_ON_MANAGER_LIKES]: words.whatYourManagerLikes,
    [Category.BASED_ON_YOUR_SKILL_GAP]: words.basedOnSkillGap,
  };
  return labels[category] ?? '';
}

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingStart: 16, paddingEnd: 4 },
  upwards: { transform: [{ rotate: '180deg' }] },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, overflow: 'hidden' },
});
