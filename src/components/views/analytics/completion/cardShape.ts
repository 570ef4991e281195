import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';

/** Shared with the skeleton, so that nothing moves when the modules come. */
export const cardShape = AppStyleSheet.create({
  card: {
    ...CommonStyles.shadowView,
    minHeight: 216,
    flexDirection: 'row',
    borderRadius: 5,
    overflow: 'hidden',
  },
  picture: { width: 158 },
});
