import { memo } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Glyph } from '@/components/images/Glyph';
import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';
import { type PickableSkill, type SkillPicks, useIsPicked } from '@/models/skill/SkillPicks';
import { AppImages } from '@/theme/AppImages';
import { brandOn, tintOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Props {
  skill: PickableSkill;
  artifactsCount?: number | null;
  picks: SkillPicks;
  onOpen: (skill: PickableSkill) => void;
}

/** A skill to pick. */
export const AddSkillCard = memo(function AddSkillCard({ skill, artifactsCount, picks, onOpen }: Props) {
  const isPicked = useIsPicked(picks, skill.skillId);
  const { common, peopleAnalytics, terms } = texts();

  return (
    <View
      testID={`add-skill-${skill.skillId}`}
      style={[outlines.card, outlines.gridPlace, styles.card, isPicked && styles.pickedCard]}
    >
      <ThumbnailImage
        source={skill.imageUrl ? { uri: skill.imageUrl } : undefined}
        thumbnail={AppImages.placeholderImage}
        backgroundColor={Theme.GREY2}
        borderRadius={PICTURE_CORNERS}
        style={[styles.picture, AppConfig.skillListingItemImageRatio]}
      />
      <AppTouchable
        testID={`pick-skill-${skill.skillId}`}
        role="checkbox"
        aria-checked={isPicked}
        aria-label={`${isPicked ? common.deSelect : common.select} ${skill.name ?? ''}`}
        hitSlop={hitSlopFor(TOUCH_TARGET, PICK_HEIGHT)}
        style={[styles.pick, isPicked && styles.unpick]}
        onPress={() => picks.toggle(skill)}
      >
        <AppText type={TextType.XSBOLD} maxFontSizeMultiplier={1.3} style={styles.pickText}>
          {isPicked ? common.deSelect : common.select}
        </AppText>
      </AppTouchable>
      <View style={styles.body}>
        <AppText type={TextType.BOLD} numberOfLines={linesInLargeFont(2)} style={styles.name}>
          {skill.name}
        </AppText>
        <View style={styles.counts}>
          <Count
            glyph={AppImages.modulesSVG}
            count={skill.modulesCount}
            term={terms.module}
            terms={terms.modules}
          />
          <Count
            glyph={AppImages.artefactSVG}
            count={artifactsCount ?? skill.artifactsCount}
            term={terms.artefact}
            terms={terms.artefacts}
          />
        </View>
        {/* English in every language. */}
        <AppText type={TextType.XSNORMAL} style={styles.learners}>
          {`${skill.learnersCount ?? '-'} Learners Enrolled`}
        </AppText>
      </View>
      <AppButton
        buttonNeutral
        title={peopleAnalytics.viewDetails}
        textType={TextType.SBOLD}
        numberOfLines={2}
        containerStyle={styles.details}
        textStyle={styles.detailsText}
        onPress={() => onOpen(skill)}
      />
    </View>
  );
});

interface CountProps {
  glyph: GlyphName;
  count?: number | null;
  term: string;
  terms: string;
}

const Count = ({ glyph, count, term, terms }: CountProps) => (
  <View style={styles.count}>
    <Glyph name={glyph} size={14} color={Theme.NEUTRALCOLOR} />
    <AppText
      type={TextType.XSSEMIBOLD}
      numberOfLines={3}
      maxFontSizeMultiplier={1.3}
      style={styles.countText}
    >
      {`${count ?? '-'} ${(count ?? 0) > 1 ? terms : term}`}
    </AppText>
  </View>
);

const PICK_HEIGHT = 25;
const PICTURE_CORNERS = { borderTopLeftRadius: 4, borderTopRightRadius: 4 };

const { Theme } = CurrentTheme;
const brand = brandOn(Theme.WHITE);

const styles = AppStyleSheet.create({
  card: { flexGrow: 1, borderWidth: 2, borderColor: Theme.WHITE },
  pickedCard: {
    borderColor: Theme.PRIMARYCOLOR,
    backgroundColor: tintOn(Theme.WHITE, Theme.PRIMARYCOLOR, 0.1),
  },
  picture: { width: '100%' },
  pick: {
    position: 'absolute',
    top: 8,
    end: 8,
    minWidth: 60,
    minHeight: PICK_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: PICK_HEIGHT / 2,
    backgroundColor: Theme.PRIMARYCOLOR,
  },
  unpick: { backgroundColor: Theme.MYSKILLSELECTBG },
  pickText: { color: whiteIfVisibleOn(Theme.PRIMARYCOLOR) },
  body: { flexGrow: 1, gap: 8, padding: 8 },
  name: { flexGrow: 1, color: Theme.BLACK },
  counts: { flexDirection: 'row', gap: 8 },
  count: {
    flex: 1,
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    padding: 4,
    borderRadius: 4,
    backgroundColor: Theme.LIGHTGREYBG1,
  },
  countText: { textAlign: 'center' },
  learners: { textAlign: 'center', color: Theme.SUBMITTED_TEXT },
  details: { ...CommonStyles.hideShadow, backgroundColor: Theme.TRANSPARENT },
  detailsText: { color: brand },
});
