import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, View } from 'react-native';

import { AppModal } from '@/components/dialogs/AppModal';
import { CloseButton } from '@/components/dialogs/CloseButton';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, commonHeaderTintColor } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

export function PasswordPolicyModal({ ref, rules }: { ref: ModalRef; rules: string[] }) {
  const { passwordPolicy } = texts().login;
  return (
    <AppModal
      ref={ref}
      accessibilityLabel={passwordPolicy}
      backdropColor={Theme.BLACK}
      backdropOpacity={0.5}
      swipeToClose={false}
      backButtonClose
      style={styles.box}
    >
      <LinearGradient
        colors={Theme.APP_GRADIENT ?? [Theme.PRIMARYCOLOR, Theme.PRIMARYCOLOR]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.header}
      >
        <AppText role="heading" type={TextType.MBOLD} style={styles.title}>
          {passwordPolicy}
        </AppText>
        <CloseButton color={commonHeaderTintColor} onPress={() => ref.current?.close()} />
      </LinearGradient>
      <ScrollView bounces={false} contentContainerStyle={styles.rules}>
        {rules.map((rule, index) => (
          <View key={index} accessible style={styles.rule}>
            <AppText type={TextType.BOLD}>{`${index + 1}.`}</AppText>
            <AppText numberOfLines={linesInLargeFont(2)} style={CommonStyles.flex}>
              {rule}
            </AppText>
          </View>
        ))}
      </ScrollView>
    </AppModal>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  box: { maxWidth: 440, overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center', padding: 4, paddingStart: 16 },
  title: { flex: 1, color: commonHeaderTintColor },
  rules: { padding: 16, gap: 12 },
  rule: { flexDirection: 'row', gap: 8 },
});
