import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The lists of the reports and their cards. */
export const reportStyles = AppStyleSheet.create({
  list: { paddingVertical: 12, paddingHorizontal: 16 },
  gap: { height: 14 },
  card: {
    ...CommonStyles.shadowView,
    padding: 12,
    borderRadius: 5,
    backgroundColor: CurrentTheme.Theme.WHITE,
  },
});
