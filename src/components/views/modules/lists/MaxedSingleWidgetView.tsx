import { createElement } from 'react';

import { EmptyView } from '@/components/lists/EmptyView';
import { StackPage } from '@/components/screen/StackPage';
import { useSecureWindow } from '@/components/secureWindow/useSecureWindow';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import {
  type MaxedSingleWidgetViewKey,
  MaxedSingleWidgetViewKeys as Keys,
} from '@/models/codes/maxedSingleWidgetViewKeys';
import { type ScreenProps, slots } from '@/navigation/slots';

import type { FullScreenWidgetProps } from './FullScreenWidgetProps';

type Inputs = Partial<FullScreenWidgetProps> & { withParams?: true };

const VERTICAL = { horizontal: false } as const;

/** What a widget gets besides `navigation` and `route`. */
const INPUTS: Partial<Record<MaxedSingleWidgetViewKey, Inputs>> = {
  [Keys.SKILLS]: { withParams: true },
  [Keys.TODO]: { withParams: true },
  [Keys.RECOMMENDED_MODULES]: { withParams: true, ...VERTICAL },
  [Keys.TRENDING_MODULES]: VERTICAL,
  [Keys.JOURNEY]: VERTICAL,
  [Keys.LEARNER_ANALYTICS]: { canIncludeLeaderboardPoints: true },
  [Keys.MY_CERTIFICATES]: VERTICAL,
  [Keys.PEOPLE_EVALUATION]: VERTICAL,
  [Keys.CUSTOM_MODULE_WIDGET]: { withParams: true, ...VERTICAL },
  [Keys.MY_SKILL_WIDGET]: VERTICAL,
  [Keys.CONTENT_COLLECTION]: VERTICAL,
};

/** One widget or list on a whole screen: where "View All" leads. */
export function MaxedSingleWidgetView({ navigation, route }: ScreenProps<'MaxedSingleWidgetView'>) {
  useSecureWindow(RouteNames.MAXED_SINGLE_WIDGET_VIEW);
  // React keeps `key` for itself, and the opener's form is not this screen's.
  const { key, horizontal: _, ...params } = route.params ?? {};
  const widget = key && slots.fullScreenWidgets[key]?.();
  const { withParams, ...fixed } = (key && INPUTS[key]) || {};

  return (
    <StackPage>
      {widget ? (
        createElement(widget, { ...(withParams && params), ...fixed, navigation, route })
      ) : (
        <EmptyView text={texts().common.nothingToRenderText} />
      )}
    </StackPage>
  );
}
