import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { texts } from '@/language/texts';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { OjtLiveCode } from './OjtApi';

/** The code that the evaluator is waiting for: it is read out, so it stands large. */
export const OJTVerificationCodeRow = ({ verificationData }: { verificationData: OjtLiveCode }) => (
  <View style={styles.row}>
    <View style={styles.code}>
      <AppText type={TextType.XLBOLD} style={styles.digits}>
        {verificationData.otp}
      </AppText>
    </View>
    <View style={styles.words}>
      <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(1)}>
        {verificationData.name}
      </AppText>
      <AppText type={TextType.SNORMAL}>
        {`${texts().ojt.conductedBy} : ${verificationData.conductedBy ?? ''}`}
      </AppText>
    </View>
  </View>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 12 },
  code: {
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: Theme.PRIMARYCOLOR,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  digits: { color: brandOn(Theme.WHITE), letterSpacing: 2 },
  words: { flex: 1, gap: 2 },
});
