import type { ReactNode } from 'react';
import { View } from 'react-native';

import { WidgetHeader, type WidgetHeaderProps } from '@/components/labels/WidgetHeader';
import { defaultWidgetTitle } from '@/components/skeletons/defaultWidgetTitle';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, DASHBOARD_BOTTOM_MARGIN } from '@/components/styles/CommonStyles';
import type { ComponentType } from '@/components/touch/automationIds';
import { stringTemplateParser } from '@/language/templates';
import type { DashboardWidgetProps } from '@/navigation/slots';

type Titled = Pick<DashboardWidgetProps, 'widgetKey' | 'title'>;

interface Props extends Pick<
  WidgetHeaderProps,
  'count' | 'onTitlePress' | 'customRenderer' | 'rightButtonText'
> {
  /** The widget's own props. */
  widget: Titled & Partial<Pick<DashboardWidgetProps, 'generateAutomationId'>>;
  /** What its automation id is made of. */
  id?: [id: string, kind: ComponentType];
  /** In place of `widgetTitle`. */
  title?: string;
  /** With it, the header ends in "View All", or in `rightButtonText`. */
  onViewAll?: () => void;
  /** While its list is empty. That goes on living, and hears of the first item. */
  isHidden?: boolean;
  children: ReactNode;
}

/** A widget's header and margin. The dashboard's skeletons stand in it too, so nothing moves when they go. */
export function WidgetFrame({ widget, id, title, onViewAll, isHidden, children, ...header }: Props) {
  return (
    <View
      testID={id && widget.generateAutomationId?.(...id)}
      style={isHidden ? CommonStyles.noDisplay : styles.frame}
    >
      <WidgetHeader
        {...header}
        title={title ?? widgetTitle(widget)}
        showRightSideButton={!!onViewAll}
        onRightButtonPress={onViewAll}
        id={id?.[1]}
        generateAutomationId={id && widget.generateAutomationId}
      />
      {children}
    </View>
  );
}

/** The organisation's title for a widget, else the usual one for its key. */
export const widgetTitle = ({ widgetKey, title }: Titled) =>
  title ? stringTemplateParser(title) : defaultWidgetTitle(widgetKey);

const styles = AppStyleSheet.create({
  frame: { marginBottom: DASHBOARD_BOTTOM_MARGIN },
});
