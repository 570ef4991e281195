import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { AlertButton } from '@/platform/alert/alertContent';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  title?: string;
  message?: string;
  /** Without a limit a long message scrolls. */
  messageLines?: number;
  buttons: AlertButton[];
  buttonColor: string;
  onChoose: (button: AlertButton) => void;
}

export const alertBoxStyle: ViewStyle = { maxWidth: 400 };

/** The inside of an alert: a title, a message and text buttons at the end of the line. */
export function AlertCard({ title, message, messageLines, buttons, buttonColor, onChoose }: Props) {
  return (
    <>
      <ScrollView style={styles.texts} contentContainerStyle={styles.textsContent} bounces={false}>
        {title ? (
          <AppText role="heading" type={TextType.LSEMIBOLD} style={styles.title}>
            {title}
          </AppText>
        ) : null}
        {message ? (
          <AppText
            type={title ? TextType.NORMAL : TextType.MNORMAL}
            numberOfLines={messageLines}
            style={styles.message}
          >
            {message}
          </AppText>
        ) : null}
      </ScrollView>
      <View style={styles.buttons}>
        {buttons.map((button, index) => (
          <AppTouchable key={index} style={styles.button} onPress={() => onChoose(button)}>
            <AppText type={TextType.SEMIBOLD} style={[styles.buttonText, { color: buttonColor }]}>
              {button.text}
            </AppText>
          </AppTouchable>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  texts: { marginTop: 24 },
  textsContent: { paddingHorizontal: 24, gap: 8 },
  title: { color: CurrentTheme.Theme.BLACK },
  message: { color: CurrentTheme.Theme.TEXTCOLORSIX },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 4, padding: 12 },
  button: {
    minHeight: 45,
    minWidth: 56,
    maxWidth: '100%',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 4,
    justifyContent: 'center',
  },
  buttonText: { textAlign: 'center' },
});
