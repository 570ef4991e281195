import { View } from 'react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { Glyph } from '@/components/images/Glyph';
import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { Team } from '../Team';

interface Props {
  team: Team;
  name: string;
  /** Only for an owner who may change the team. */
  onEdit?: () => void;
}

/** The card over a team's members. */
export function TeamInfo({ team, name, onEdit }: Props) {
  const { common, team: words } = texts();
  const { enrolledTeamMemberCount: count = 0, description } = team;
  const showDescription = () =>
    AppAlert.show({ title: common.description, message: description, isCancelable: true });

  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <ThumbnailImage
          source={team.teamImageUrl}
          thumbnail={AppImages.pictureFrame}
          backgroundColor={Theme.PALEGREY}
          style={styles.picture}
        />
        <View style={styles.words}>
          <AppText role="heading" type={TextType.MBOLD} numberOfLines={linesInLargeFont(1)}>
            {name}
          </AppText>
          <AppText style={styles.faint}>
            {`${count} ${count === 1 ? words.memberText : words.membersText}`}
          </AppText>
        </View>
        {onEdit && (
          <AppTouchable borderLessRipple aria-label={words.editTeam} style={styles.edit} onPress={onEdit}>
            <Glyph name={AppImages.editSVG} size={20} />
          </AppTouchable>
        )}
      </View>
      {!!description && (
        <AppTouchable touchableNeutral style={styles.description} onPress={showDescription}>
          <AppText numberOfLines={1} style={CommonStyles.flex}>
            {description}
          </AppText>
          <Glyph name={AppImages.rightArrowSVG} size={14} directionSense />
        </AppTouchable>
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: {
    ...CommonStyles.shadowView,
    margin: 16,
    paddingHorizontal: 16,
    borderRadius: 5,
    backgroundColor: Theme.WHITE,
  },
  top: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 16 },
  picture: { width: 70, height: 70, borderRadius: 35 },
  words: { flex: 1, gap: 4 },
  faint: { color: Theme.NEUTRALCOLOR },
  edit: {
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: -12,
    marginEnd: -12,
  },
  description: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderTopWidth: AppStyleSheet.hairlineWidth,
    borderTopColor: Theme.BORDER2,
  },
});
