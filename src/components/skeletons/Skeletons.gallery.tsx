import { Specimen } from '@/components/gallery/Specimen';

import { IsShimmering } from './ShimmerView';
import { WidgetPlaceholder } from './WidgetPlaceholder';

const WIDGETS = ['todo', 'myTeams', 'journey', 'learningProgress', 'coaching'];
const LISTS = [
  'skills',
  'exploreSearchView',
  'journey',
  'todo',
  'completedModules',
  'pendingSurveys',
  'leaderBoardLogs',
  'notification',
  'buzzComment',
  'buzz',
  'myPeopleAnalytics',
];

export function SkeletonsGallery() {
  return (
    <IsShimmering value>
      <Specimen title="Dashboard widgets" layout="bleed">
        {WIDGETS.map((key) => (
          <WidgetPlaceholder
            key={key}
            widgetKey={key}
            showHeaderTitle
            numberOfItems={key === 'coaching' ? 1 : 4}
          />
        ))}
      </Specimen>
      {LISTS.map((key) => (
        <Specimen key={key} title={`List: ${key}`} layout="bleed">
          <WidgetPlaceholder widgetKey={key} horizontal={false} numberOfItems={2} />
        </Specimen>
      ))}
      <Specimen title="Three columns" layout="bleed">
        <WidgetPlaceholder horizontal={false} numberOfColumns={3} numberOfItems={3} />
      </Specimen>
    </IsShimmering>
  );
}
