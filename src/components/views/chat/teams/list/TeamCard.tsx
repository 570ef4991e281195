import { memo } from 'react';
import { View } from 'react-native';

import { AppButton, ButtonTypes } from '@/components/buttons/AppButton';
import { Glyph } from '@/components/images/Glyph';
import { ThumbnailImage } from '@/components/images/ThumbnailImage';
import { TagView } from '@/components/labels/TagView';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppConfig } from '@/core/AppConfig';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { type Team, TeamMemberStatus, TeamTypes } from '../Team';

export interface TeamCardActions {
  onPress: (team: Team) => void;
  onRequestToJoin: (team: Team) => void;
  onDelete: (team: Team) => void;
}

interface Props extends TeamCardActions {
  team: Team;
  /** In a widget's row; else it fills its column. */
  horizontal?: boolean;
}

/** The card's own buttons stand beside its touchable: inside it a screen reader wouldn't find them. */
export const TeamCard = memo(function TeamCard({ team, horizontal, ...actions }: Props) {
  const { isDisabled } = team;
  const isOwner = team.teamOwnerId === AppConfig.getAppUser()?.userId;
  const words = texts().team;

  return (
    <View
      style={[
        outlines.card,
        outlines.team,
        horizontal ? [outlines.place, outlines.sideways] : styles.inGrid,
        isDisabled && styles.disabled,
      ]}
    >
      <AppTouchable touchableNeutral style={styles.top} onPress={() => actions.onPress(team)}>
        <ThumbnailImage
          source={team.teamImageUrl}
          thumbnail={AppImages.pictureFrame}
          backgroundColor={Theme.PALEGREY}
          style={[outlines.teamPicture, isDisabled && styles.faded]}
        />
        <View style={styles.words}>
          <AppText
            type={TextType.SEMIBOLD}
            numberOfLines={linesInLargeFont(2)}
            maxFontSizeMultiplier={1.7}
            style={styles.word}
          >
            {team.name}
          </AppText>
          <AppText type={TextType.SNORMAL} style={[styles.word, styles.count]}>
            {memberCount(team.enrolledTeamMemberCount ?? 0)}
          </AppText>
        </View>
        {isOwner && <TagView text={words.owner} ctrStyle={styles.owner} />}
      </AppTouchable>
      <JoinButton team={team} onPress={actions.onRequestToJoin} />
      {isOwner && team.teamType !== TeamTypes.TYPE2 && (
        <AppTouchable
          touchableNeutral
          testID="delete-team"
          aria-label={`${words.deleteTeam}: ${team.name}`}
          style={styles.delete}
          onPress={() => actions.onDelete(team)}
        >
          <View style={styles.darkCircle}>
            <Glyph name={AppImages.trash} size={16} color={Theme.WHITE} />
          </View>
        </AppTouchable>
      )}
    </View>
  );
});

/** For whoever has nothing to do with the team yet, or waits for its owner. */
function JoinButton({ team, onPress }: { team: Team; onPress: TeamCardActions['onRequestToJoin'] }) {
  const [membership] = team.memberDetails;
  const isPending = membership?.memberStatus === TeamMemberStatus.REQUESTED;
  if (team.isDisabled || (membership && !isPending)) return null;
  return (
    <AppButton
      buttonNeutral
      type={ButtonTypes.SUCCESS}
      title={isPending ? texts().common.pending : texts().team.requestToJoin}
      textType={TextType.SSEMIBOLD}
      numberOfLines={linesInLargeFont(1)}
      disabled={isPending}
      containerStyle={styles.join}
      onPress={() => onPress(team)}
    />
  );
}

function memberCount(count: number) {
  const { countWithMember_1, countWithMember_n } = texts().team;
  return stringTemplateParser(count === 1 ? countWithMember_1 : countWithMember_n, { count });
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  inGrid: { ...outlines.gridPlace, flexGrow: 1 },
  disabled: { backgroundColor: Theme.GREY6, boxShadow: 'none' },
  faded: { opacity: 0.5 },
  top: { flexGrow: 1 },
  words: { flexGrow: 1, justifyContent: 'center', gap: 2, paddingHorizontal: 8, paddingVertical: 8 },
  word: { textAlign: 'center' },
  count: { color: Theme.NEUTRALCOLOR },
  owner: { position: 'absolute', top: 8, start: 8 },
  delete: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  darkCircle: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: addAlphaToColor(Theme.BLACK, 0.6),
  },
  join: { minHeight: 32, marginHorizontal: 8, marginBottom: 8, paddingHorizontal: 8, paddingVertical: 4 },
});
