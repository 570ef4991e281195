import { View } from 'react-native';

import { Arc } from '@/components/progress/Arc';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { ComponentType } from '@/components/touch/automationIds';
import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import type { DashboardWidgetProps } from '@/navigation/slots';
import { addAlphaToColor, tintOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { brandOnCard, tileStyle } from './tileLook';

const RING = 45;

interface Props {
  /** In per cent. */
  completionRatio: number;
  widget: DashboardWidgetProps;
}

/** How much of their modules the learner has completed. It leads to what is left. */
export function CompletionRing({
  completionRatio,
  widget: { todo, navigation, generateAutomationId },
}: Props) {
  return (
    <AppTouchable
      testID={generateAutomationId('1706014902516', ComponentType.LEARNING_DASHBOARD_WIDGET)}
      disabled={!todo?.enabled}
      style={[tileStyle(80), styles.tile, CommonStyles.hideShadow]}
      onPress={() => navigateTo(navigation, RouteNames.MAXED_SINGLE_WIDGET_VIEW, todo)}
    >
      <View style={styles.ring}>
        <Arc
          fraction={Math.min(Math.max(completionRatio / 100, 0), 1)}
          size={RING}
          ringWidth={3}
          filledColor={brandOnCard}
          unfilledColor={addAlphaToColor(brandOnCard, 0x1c / 0xff)}
        />
        <AppText type={TextType.SBOLD} allowFontScaling={false} style={styles.percentage}>
          {`${Math.round(completionRatio)}%`}
        </AppText>
      </View>
      <AppText
        type={TextType.XSSEMIBOLD}
        numberOfLines={1}
        uniqueId="1706014832106"
        generateAutomationId={generateAutomationId}
      >
        {texts().common.completedText}
      </AppText>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  tile: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 4,
    backgroundColor: tintOn(Theme.WHITE, Theme.PRIMARYCOLOR, 0.1),
  },
  ring: { width: RING, height: RING, alignItems: 'center', justifyContent: 'center' },
  percentage: { position: 'absolute', fontSize: 12, color: brandOnCard },
});
