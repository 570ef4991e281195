import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { showNotice } from '@/components/notice/showNotice';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { WidgetFrame } from './WidgetFrame';
import { WidgetMessage } from './WidgetMessage';

const widget = { widgetKey: 'todo', title: '' };
const onPress = () => showNotice({ text: 'Pressed', duration: 'short' });

export function WidgetsGallery() {
  return (
    <Specimen title="Waiting, empty and failed: one height" layout="bleed">
      <View>
        <WidgetFrame widget={widget}>
          <WidgetPlaceholder widgetKey="todo" />
        </WidgetFrame>
        <WidgetFrame widget={widget}>
          <WidgetMessage drawing={IllustrationNames.moduleCompletedVIEW} text="You have no pending modules" />
        </WidgetFrame>
        <WidgetFrame widget={widget} count={12} onViewAll={onPress}>
          <WidgetMessage text="Something is broken" onRetry={onPress} />
        </WidgetFrame>
        <WidgetFrame widget={{ widgetKey: 'learningProgress', title: '' }}>
          <WidgetMessage isLow text="Something is broken" onRetry={onPress} />
        </WidgetFrame>
      </View>
    </Specimen>
  );
}
