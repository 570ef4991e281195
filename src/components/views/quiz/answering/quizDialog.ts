import { Easing } from 'react-native';

import type { ModalBoxProps } from '@/components/dialogs/ModalBox';
import { modalShadow } from '@/components/dialogs/modalShadow';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The look that the question list and the confirmation share. */
export const quizDialog = {
  backdropColor: CurrentTheme.Theme.WHITE,
  backdropOpacity: 0.5,
  easing: Easing.elastic(0.5),
  style: { ...modalShadow(), width: '80%', maxWidth: 400, maxHeight: '80%', overflow: 'hidden' },
} satisfies ModalBoxProps;
