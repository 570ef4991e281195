import { modalShadow } from '@/components/dialogs/modalShadow';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

const { Theme } = CurrentTheme;
const button = { width: '90%', minHeight: 45, borderRadius: 8, alignSelf: 'center' } as const;

/** Shared by the rating sheets. */
export const SkillRatingStyles = AppStyleSheet.create({
  modalStyles: { ...modalShadow(), borderTopStartRadius: 16, borderTopEndRadius: 16 },
  commonPadding: { padding: 20 },
  headingContainer1: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  headingContainer2: { gap: 4 },
  seperatorView: { height: 1.5, backgroundColor: addAlphaToColor(Theme.BLACK, 0.12) },
  primaryButtonStyles: button,
  secondaryButtonstyles: {
    ...button,
    marginTop: 12,
    marginBottom: 24,
    borderWidth: 1,
    borderColor: Theme.GREY19,
    backgroundColor: Theme.TRANSPARENT,
  },
  ratingTypeViewTopContainer: { gap: 4 },
  ratingTypeViewContainer: { height: 1, marginTop: 20, backgroundColor: Theme.LIGHTGREY2 },
  ratingTypeText: { marginTop: 10, color: Theme.BLACK },
});
