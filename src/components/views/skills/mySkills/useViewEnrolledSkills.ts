import { useRoute } from '@react-navigation/native';
import { useState } from 'react';

import { type Navigator, navigateTo } from '@/core/navigateTo';
import { useBusEvent } from '@/core/state/useBusEvent';
import { texts } from '@/language/texts';
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';

/** The grid of all that the learner has. An open one is returned to. */
export function openEnrolledSkills(navigation: Navigator, params?: object) {
  navigateTo(navigation, 'MaxedSingleWidgetView', {
    ...params,
    isSelfEnrolled: undefined,
    key: MaxedSingleWidgetViewKeys.MY_SKILL_WIDGET,
    title: texts().mySkills.enrolledSkills,
  });
}

/** Returns to the grid when asked for the enrolled skills. True from then on: its cards are only to be read. */
export function useViewEnrolledSkills(navigation: Navigator) {
  const { params } = useRoute();
  const [isShowEnrolledSkill, setShowEnrolledSkill] = useState(false);

  useBusEvent('viewEnrolledSkills', () => {
    openEnrolledSkills(navigation, params);
    setShowEnrolledSkill(true);
  });
  return isShowEnrolledSkill;
}
