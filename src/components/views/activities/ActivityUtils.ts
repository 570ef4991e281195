import { showNotice } from '@/components/notice/showNotice';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import * as contentLanguages from './utils/contentLanguages';
import { findDirectionOfSwipe } from './utils/findDirectionOfSwipe';
import { showParallaxScaleAnimationForFlashcardImages } from './utils/flashcardZoom';
import { getAssignmentFilePickerOptions } from './utils/getAssignmentFilePickerOptions';
import * as moduleEndSurvey from './utils/moduleEndSurvey';
import * as unansweredQuestions from './utils/unansweredQuestions';

const GRADES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;

const GRADE_COLOR: Record<number, string> = Object.fromEntries(
  GRADES.map((grade) => [grade, CurrentTheme.Theme[`GRADE_${grade}`]]),
);

function showSnackBarOnNetworkErrorForActivities() {
  showNotice({ text: texts().common.alert.failedLoadingActivity, color: 'ALERT' });
}

/** What the players, the module container and the classroom share. */
export const ActivityUtils = {
  ...moduleEndSurvey,
  ...contentLanguages,
  ...unansweredQuestions,
  findDirectionOfSwipe,
  getAssignmentFilePickerOptions,
  showParallaxScaleAnimationForFlashcardImages,
  showSnackBarOnNetworkErrorForActivities,
  GRADE_COLOR,
};
