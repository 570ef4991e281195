import { outlines } from '@/components/skeletons/outlines';
import { ComponentType } from '@/components/touch/automationIds';
import { useWidgetData } from '@/components/widgets/useWidgetData';
import { hasNothingToShow, WidgetBody } from '@/components/widgets/WidgetBody';
import { WidgetFrame } from '@/components/widgets/WidgetFrame';
import { useBusEvent } from '@/core/state/useBusEvent';
import { retrieveContinueLearningModules } from '@/models/artifact/retrieveContinueLearningModules';
import { Piece } from '@/navigation/Piece';
import type { DashboardWidgetProps } from '@/navigation/slots';

import { useListReport } from './useListReport';

export function ContinueLearningWidget(widget: DashboardWidgetProps) {
  const artifacts = useWidgetData(retrieveContinueLearningModules, { logInfo: widget.logInfo });
  useBusEvent('refreshContinueLearning', artifacts.renew);
  const { scrollToStart, listProps } = useListReport(widget);
  if (hasNothingToShow(artifacts)) return null;

  return (
    <WidgetFrame
      widget={widget}
      id={['1706092394212', ComponentType.CONTINUE_LEARNING_WIDGET]}
      onTitlePress={scrollToStart}
    >
      <WidgetBody widgetKey={widget.widgetKey} status={artifacts}>
        <Piece
          of="ExploreModuleListing"
          modules={artifacts.data ?? []}
          navigation={widget.navigation}
          hideBorder
          hideHeading
          scrollTypeHorizontal
          showEnrollButton={false}
          viewSource="inprogress"
          itemContainerStyle={outlines.explore}
          stripRef={(listRef) => listProps.onRendered({ listRef })}
        />
      </WidgetBody>
    </WidgetFrame>
  );
}
