import { enrollStatusOf, markEnrolled } from '@/components/views/modules/cards/cardEnrolments';
import { EnrollmentStatus } from '@/models/codes/enrolmentTypes';
import { LearnerModule } from '@/models/module/LearnerModule';

import { exploreSections } from './exploreSections';

const modules = (...ids: number[]) => ids.map((moduleId) => new LearnerModule({ moduleId }));

test('an enrolment among the recommendations counts for the trending card that is not drawn yet', () => {
  const [recommended, trending] = exploreSections(modules(1), modules(2, 1));
  markEnrolled(recommended!.modules[0]!);
  expect(trending!.modules.map(enrollStatusOf)).toEqual([
    EnrollmentStatus.NOT_ENROLLED,
    EnrollmentStatus.COMPLETED,
  ]);
});
