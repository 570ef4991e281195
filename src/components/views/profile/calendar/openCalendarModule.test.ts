import { fakeNavigator } from '@test/navigator';

import { ModuleTypes } from '@/models/codes/moduleTypes';

import type { DayEntry } from './calendarDays';
import { openCalendarModule } from './openCalendarModule';

test.each(['CLASSROOM', 'SELFPACED', 'LIVE'] as const)(
  'a module (%s) is loaded anew, and not taken for an invitation that could be declined',
  (kind) => {
    const { navigation, opened } = fakeNavigator();
    const entry = { record: { moduleId: 9, moduleType: ModuleTypes[kind] }, isUpcomingModule: true };
    openCalendarModule(entry as DayEntry, navigation);
    expect(opened).toMatchObject([{ params: { mustLoad: true, isFromNotification: false } }]);
  },
);
