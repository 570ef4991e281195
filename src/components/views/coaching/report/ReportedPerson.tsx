import { View } from 'react-native';

import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { texts } from '@/language/texts';
import type { ReporteeItem } from '@/models/people/coachingRecords';
import { textEnd } from '@/platform/direction/direction';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  reportee: ReporteeItem;
  /** The person's region, band and the like. */
  fieldsText: string;
  score: number | null | undefined;
}

/** Whose report it is. */
export const ReportedPerson = ({ reportee, fieldsText, score }: Props) => (
  <View style={styles.row}>
    <ProfileAvatar size={72} name={reportee.userName} profileImage={reportee.userImageUrl} />
    <View style={styles.person}>
      <AppText role="heading" type={TextType.MSEMIBOLD} numberOfLines={linesInLargeFont(1)}>
        {reportee.userName}
      </AppText>
      {fieldsText ? (
        <AppText type={TextType.SNORMAL} numberOfLines={linesInLargeFont(2)} style={styles.fields}>
          {fieldsText}
        </AppText>
      ) : null}
    </View>
    <AppText type={TextType.SEMIBOLD} style={styles.score}>
      {`${texts().metrics.kpi} : ${score ?? '-'}`}
    </AppText>
  </View>
);

const styles = AppStyleSheet.create({
  row: { ...CommonStyles.readingColumn, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  person: { flex: 1, gap: 4 },
  fields: { color: CurrentTheme.Theme.NEUTRALCOLOR },
  score: { ...textEnd, maxWidth: '35%' },
});
