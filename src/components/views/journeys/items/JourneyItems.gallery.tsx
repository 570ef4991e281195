import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { Specimen } from '@/components/gallery/Specimen';
import { moment } from '@/core/base/dates';
import { EvaluationTypes } from '@/models/codes/evaluationCodes';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { Journey } from '@/models/journey/Journey';
import { JourneyLearningItem } from '@/models/journey/JourneyLearningItem';
import { JourneyModule } from '@/models/journey/JourneyModule';

import { JourneyEvaluationItem } from './JourneyEvaluationItem';
import { JourneyLearningItemRow } from './JourneyLearningItemRow';

const done = {
  isComplete: true,
  completionPercentage: 100,
  enrolledOn: '2026-02-03',
  completedOn: '2026-03-05',
};
const batch = { batchMeta: '{}', batchStartDate: '2026-03-05', batchEndDate: '2026-03-07' };

const standardItems = () =>
  [
    { name: 'Customer Conversations in Small Shops', moduleType: ModuleTypes.CLASSROOM, ...batch },
    { name: 'First Aid', moduleType: ModuleTypes.CLASSROOM, batchStatus: 3, ...batch },
    { name: 'Statistics 101', moduleType: ModuleTypes.MOOC, completionPercentage: 1 },
    { name: 'A Module That Was Changed', moduleState: 3 },
  ].map((record, id) => new JourneyModule({ id, skillName: 'Working Safely', ...record }));

const adaptiveItems = () =>
  [
    { id: 1, name: 'Fire Safety Basics', moduleType: ModuleTypes.SELFPACED },
    { id: 2, name: 'Quarterly Town Hall', moduleType: ModuleTypes.LIVE, ...done, learningHoursCompleted: 90 },
    {
      id: 'a',
      title: 'Do Heat Pumps Work in a Hard Frost?',
      skills: ['Product Knowledge'],
      isEnrolled: true,
    },
  ].map((record) => new JourneyLearningItem(record));

const survey = {
  evaluationType: EvaluationTypes.GENERAL_FEEDBACK,
  evaluationName: 'What Would Make Selling Easier?',
};
const review = {
  evaluationType: EvaluationTypes.FEEDBACK_360_DEGREE,
  evaluationName: 'How You Sell',
  evaluationCategory: 1,
};
const evaluations = [
  survey,
  { ...survey, evaluationDueDate: '2026-01-31' },
  review,
  {
    ...review,
    userCompletion: JSON.stringify({ selfCount: 1, selfCompletedCount: 1, peerCount: 2, managerCount: 1 }),
  },
  { ...review, userCompletion: JSON.stringify({ selfCount: 1, peerCount: 2, peerCompletedCount: 1 }) },
  { ...review, userCompletion: JSON.stringify({ selfCount: 1, selfCompletedCount: 1 }) },
].map((record, evaluationId) => ({ evaluationId, learningItemType: 4, ...record }));

/** The steps of a journey in the states that are seldom met. */
export function JourneyItemsGallery() {
  const navigation = useNavigation();
  const [journey] = useState(() => new Journey());
  const [standard] = useState(standardItems);
  const [adaptive] = useState(adaptiveItems);
  return (
    <>
      <Specimen title="In a standard journey">
        {standard.map((item) => (
          <JourneyLearningItemRow key={item.moduleId} item={item} journey={journey} navigation={navigation} />
        ))}
      </Specimen>
      <Specimen title="In an adaptive journey">
        {adaptive.map((item) => (
          <JourneyLearningItemRow key={item.moduleId} item={item} navigation={navigation} />
        ))}
      </Specimen>
      <Specimen title="Surveys and evaluations">
        {evaluations.map((item) => (
          <JourneyEvaluationItem key={item.evaluationId} item={item} navigation={navigation} />
        ))}
        <JourneyEvaluationItem
          isLocked
          item={{ ...review, evaluationId: 9, learningItemType: 4 }}
          launchDate={moment('2026-05-01')}
          navigation={navigation}
        />
      </Specimen>
    </>
  );
}
