import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { type Navigator, navigateTo } from '@/core/navigateTo';
import { useBusEvent } from '@/core/state/useBusEvent';
import { texts } from '@/language/texts';
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';

// The event reaches home's strip too, whose step would replace the parameters of an open grid's header.
let openGrids = 0;

function openEnrolledSkills(navigation: Navigator, params?: object) {
  navigateTo(navigation, 'MaxedSingleWidgetView', {
    ...params,
    isSelfEnrolled: undefined,
    key: MaxedSingleWidgetViewKeys.MY_SKILL_WIDGET,
    title: texts().mySkills.enrolledSkills,
  });
}

export function useViewEnrolledSkillsFromStrip(navigation: Navigator) {
  useBusEvent('viewEnrolledSkills', () => {
    if (openGrids === 0) openEnrolledSkills(navigation);
  });
}

/** Returns to the grid when asked for the enrolled skills. True from then on: its cards are only to be read. */
export function useViewEnrolledSkills(navigation: Navigator) {
  const { params } = useRoute();
  const [isShowEnrolledSkill, setShowEnrolledSkill] = useState(false);

  useEffect(() => {
    openGrids += 1;
    return () => void (openGrids -= 1);
  }, []);
  useBusEvent('viewEnrolledSkills', () => {
    openEnrolledSkills(navigation, params);
    setShowEnrolledSkill(true);
  });
  return isShowEnrolledSkill;
}
