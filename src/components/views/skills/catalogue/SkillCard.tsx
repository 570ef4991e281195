import { memo } from 'react';
import { View } from 'react-native';

import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { SkillTag } from '@/components/views/modules/cards/parts/CardTags';
import { CompletionBar } from '@/components/views/skills/CompletionBar';
import { AppConfig } from '@/core/AppConfig';
import type { Skill } from '@/models/skill/Skill';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { moduleLineOf } from './catalogueRules';
import { SkillScoreStrip } from './SkillScoreStrip';
import { tileStyles } from './tileStyles';

interface Props {
  rowData: Skill;
  /** It is handed `rowData`, so that one function can serve a whole list. */
  onPress: (skill: Skill) => void;
  /** In a row the tile has a width of its own; in a grid it fills its column. */
  horizontal?: boolean;
  showOnlyImage?: boolean;
  showProgramName?: boolean;
}

export const SkillCard = memo(function SkillCard(props: Props) {
  const { rowData: skill, onPress, horizontal, showOnlyImage, showProgramName = true } = props;
  const picture = AppConfig.skillListingItemImageRatio;

  return (
    <View style={horizontal ? tileStyles.inRow : tileStyles.inGrid}>
      <AppTouchable
        testID={`skill-card-${skill.skillId}`}
        aria-label={showOnlyImage ? skill.name : undefined}
        style={tileStyles.face}
        onPress={() => onPress(skill)}
      >
        <ThumbnailImage
          source={skill.imageUrl && skill.posterImage}
          thumbnail={AppImages.placeholderImage}
          backgroundColor={skill.imageUrl ? Theme.PALEGREY : Theme.GREY2}
          style={picture}
        />
        {/* One placeholder looks like the next. */}
        {showOnlyImage && !skill.imageUrl && (
          <AppText type={TextType.SEMIBOLD} numberOfLines={2} style={styles.caption}>
            {skill.name}
          </AppText>
        )}
        {!showOnlyImage && (
          <>
            <View style={[tileStyles.details, outlines.skillDetails]}>
              <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(2)}>
                {skill.name}
              </AppText>
              {showProgramName && !!skill.programName && <SkillTag name={skill.programName} />}
              <View style={styles.facts}>
                <AppText type={TextType.XSNORMAL} style={tileStyles.fact}>
                  {moduleLineOf(skill)}
                </AppText>
                {!!skill.competencyLevelName && skill.competencyLevel !== 0 && (
                  <AppText type={TextType.XSBOLD} numberOfLines={1} style={tileStyles.fact}>
                    {skill.competencyLevelName}
                  </AppText>
                )}
              </View>
            </View>
            <CompletionBar percent={skill.completionPercentage} color={Theme.SUCCESS} track={Theme.BORDER3} />
          </>
        )}
      </AppTouchable>
      {/* Beside the touchable: a screen reader can't reach a button inside another. */}
      {(skill.scores.skillScore ?? 0) > 0 && (
        <View style={[styles.overPicture, picture]}>
          <SkillScoreStrip scores={skill.scores} />
        </View>
      )}
    </View>
  );
});

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  facts: {
    marginTop: 'auto',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  caption: {
    position: 'absolute',
    top: 0,
    width: '100%',
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: Theme.WHITE,
  },
  overPicture: {
    position: 'absolute',
    top: 0,
    width: '100%',
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
});
