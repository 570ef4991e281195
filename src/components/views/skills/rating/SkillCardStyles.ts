import { StyleSheet } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, READING_WIDTH } from '@/components/styles/CommonStyles';
import { addAlphaToColor, visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

const { Theme } = CurrentTheme;
const centred = { maxWidth: READING_WIDTH, alignSelf: 'center' } as const;
const row = { flexDirection: 'row', alignItems: 'center', gap: 8 } as const;

/** For a screen with one `SkillLevelSlider` for each skill. */
export const SkillCardStyles = AppStyleSheet.create({
  topContainer: { flex: 1, backgroundColor: Theme.WHITE },
  loadingContainer: CommonStyles.centered,
  progressBar: {
    ...centred,
    ...row,
    width: '90%',
    minHeight: 35,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: Theme.OJT_CARD_BG,
  },
  textprogress: { color: Theme.MYSKILLSTATS },
  ratingInfoContainer: { ...centred, ...row, width: '92%', justifyContent: 'space-between' },
  textRatingHeader: { flexShrink: 1, color: Theme.MYSKILLSTATS },
  reporteeLegendContainer: {
    ...row,
    minWidth: 130,
    minHeight: 25,
    justifyContent: 'center',
    backgroundColor: Theme.OJT_CARD_BG,
  },
  flatListContainer: { height: '70%', flexGrow: 1, flexShrink: 1 },
  ratingBarContainer: { ...centred, width: '95%', marginVertical: 8 },
  seperatorView: {
    ...CommonStyles.shadowView,
    height: StyleSheet.hairlineWidth,
    backgroundColor: addAlphaToColor(Theme.BLACK, 0.3),
  },
  clearAllStyles: { width: '100%', minHeight: 40, alignItems: 'center', justifyContent: 'center' },
  textClearAll: { color: visibleOn(Theme.WHITE, Theme.PRIMARYCOLOR) },
  completeAssessmentButtonContainer: {
    ...centred,
    width: AppStyleSheet.calcWidth(40),
    minHeight: 45,
    marginBottom: 50,
    borderRadius: 8,
    backgroundColor: Theme.PRIMARYCOLOR,
  },
});
