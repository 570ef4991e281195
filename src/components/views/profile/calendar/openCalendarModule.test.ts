import { fakeNavigator } from '@test/navigator';

import { ModuleTypes } from '@/models/codes/moduleTypes';

import type { DayEntry } from './calendarDays';
import { openCalendarModule } from './openCalendarModule';

test.each([
  ['a classroom is loaded anew', ModuleTypes.CLASSROOM, true],
  ['any other module is shown at once', ModuleTypes.SELFPACED, false],
])('%s, and not taken for an invitation that could be declined', (_, moduleType, mustLoad) => {
  const { navigation, opened } = fakeNavigator();
  const entry = { record: { moduleId: 9, moduleType }, isUpcomingModule: true } as DayEntry;
  openCalendarModule(entry, navigation);
  expect(opened).toMatchObject([{ params: { mustLoad, isFromNotification: false } }]);
});
