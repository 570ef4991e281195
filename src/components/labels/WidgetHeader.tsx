import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { AutomationIdGenerator } from '@/components/touch/automationIds';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

export interface WidgetHeaderProps {
  title: string;
  titleTextType?: TextType;
  titleTextStyle?: StyleProp<TextStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Shown in brackets when above 0. */
  count?: number;
  showCount?: boolean;
  countTextStyle?: StyleProp<TextStyle>;
  /** Draws what stands after the count. */
  customRenderer?: () => ReactNode;
  onTitlePress?: () => void;
  disableTitlePress?: boolean;
  showRightSideButton?: boolean;
  /** "View All" when missing or empty. */
  rightButtonText?: string;
  onRightButtonPress?: () => void;
  rightButtonContainerStyle?: StyleProp<ViewStyle>;
  /** The base of the automation ids, as a rule the widget's `ComponentType`. */
  id?: string;
  generateAutomationId?: AutomationIdGenerator;
}

/** The line above a dashboard widget or a section of a list: title, count and a link to the whole list. */
export function WidgetHeader({
  title,
  titleTextType = TextType.BOLD,
  titleTextStyle,
  titleContainerStyle,
  containerStyle,
  count = 0,
  showCount = true,
  countTextStyle,
  customRenderer,
  onTitlePress,
  disableTitlePress,
  showRightSideButton = true,
  rightButtonText,
  onRightButtonPress,
  rightButtonContainerStyle,
  id,
  generateAutomationId,
}: WidgetHeaderProps) {
  const automation = (part: string) => ({ uniqueId: `${id}-${part}`, generateAutomationId });
  const linkText = rightButtonText || texts().common.viewAll;
  const linkColor = AppConfig.reVovarirozoridazo() ? Theme.TEXTCOLOR : visibleAnywhere(Theme.PRIMARYCOLOR);

  const heading = (
    <>
      <AppText
        role="heading"
        type={titleTextType}
        numberOfLines={1}
        style={[styles.title, titleTextStyle]}
        {...automation('1706013814101')}
      >
        {title}
      </AppText>
      {showCount && count > 0 && (
        <AppView animate animation="flipInX" duration={1000} easing="ease-in-out" style={styles.count}>
          <AppText type={titleTextType} style={countTextStyle} {...automation('1706013774319')}>
            {`(${count})`}
          </AppText>
        </AppView>
      )}
    </>
  );

  return (
    <View style={[styles.header, containerStyle]}>
      <View style={[styles.heading, titleContainerStyle]}>
        {onTitlePress && !disableTitlePress ? (
          <AppTouchable touchableNeutral style={styles.words} onPress={onTitlePress}>
            {heading}
          </AppTouchable>
        ) : (
          <View style={styles.words}>{heading}</View>
        )}
        {/* Beside the touchable: a screen reader can't reach a button inside another. */}
        {customRenderer?.()}
      </View>
      {showRightSideButton && (
        <AppButton
          buttonNeutral
          touchableNeutral
          title={linkText}
          // A dashboard has a dozen of these links.
          aria-label={`${linkText}, ${title}`}
          textType={TextType.MEDIUM}
          textStyle={{ color: linkColor }}
          containerStyle={[styles.link, rightButtonContainerStyle]}
          onPress={onRightButtonPress}
          {...automation('1706013822896')}
        />
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  // As high without the link as with it, so that nothing moves when a widget's data comes.
  header: {
    alignSelf: 'stretch',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  heading: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  words: { flexShrink: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1 },
  count: { marginStart: 3 },
  link: { maxWidth: '45%', paddingHorizontal: 0, backgroundColor: Theme.TRANSPARENT },
});
