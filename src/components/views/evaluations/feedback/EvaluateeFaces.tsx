import { View } from 'react-native';

import { ProfileAvatar } from '@/components/images/ProfileAvatar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { FileUtils } from '@/core/FileUtils';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';
import type { EvaluationDetail } from '@/models/evaluation/myEvaluations';

const MOST_FACES = 3;

/** The first three people of a feedback, and how many more there are. */
export function EvaluateeFaces({ people }: { people: NonNullable<EvaluationDetail['evaluateeDetails']> }) {
  const more = people.length - MOST_FACES;
  return (
    <View style={styles.row}>
      {people.slice(0, MOST_FACES).map(({ evaluateeUserName, evaluateeProfilePic }, index) => (
        <ProfileAvatar
          key={index}
          size={30}
          name={evaluateeUserName}
          profileImage={evaluateeProfilePic && FileUtils.getThumbnailUrl(evaluateeProfilePic)}
          avatarColor={EvaluationHelper.getAvatarColor(index)}
          ctrStyle={index > 0 && styles.overlapping}
        />
      ))}
      {more > 0 && <AppText type={TextType.SNORMAL} style={styles.more}>{`& ${more} More`}</AppText>}
    </View>
  );
}

const styles = AppStyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  overlapping: { marginStart: -10 },
  more: { flexShrink: 1, marginStart: 8 },
});
