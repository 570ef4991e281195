import { View } from 'react-native';

import { SelectorBox } from '@/components/labels/SelectorBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { goBack, navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { BuzzPost } from '@/models/buzz/BuzzPost';
import type { CreateBuzzParams } from '@/models/buzz/createBuzzParams';
import { ShareTypes } from '@/models/codes/buzzCodes';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { type Audience, chooseContext, chooseShareType, type judgeAudience } from './audience';
import { ChoiceSelector, HALF_ROW } from './ChoiceSelector';
import type { ComposerStart } from './useComposerStart';

interface Props {
  audience: Audience;
  onChange: (change: (audience: Audience) => Audience) => void;
  offered: ReturnType<typeof judgeAudience>['offered'];
  /** What can be chosen. */
  start: Pick<ComposerStart, 'skills' | 'programs' | 'teams'>;
  params: CreateBuzzParams;
  navigation: Navigator;
}

/** "Posting on:", and the boxes in which the author says to whom. */
export function AudienceSelectors({ audience, onChange, offered, start, params, navigation }: Props) {
  const { shareType, contextId, userIds, isChosen } = audience;
  const { buzz, skills, program, common } = texts();
  const { buzzCreatePreReq: given } = params;
  const chooseId = (id: number) => onChange((now) => chooseContext(now, id));

  function chooseUsers() {
    const userId = Number(AppConfig.getAppUser()?.userId);
    navigateTo(navigation, RouteNames.USER_SELECTION_LIST, {
      multiUserSelection: true,
      selectedUsers: [...userIds],
      restrictToMyUsers: params.restrictToMyUsers ?? false,
      maxCountForUserSelection: ApplicationConfiguration.maximumCountForBuzzPostUserSelection,
      customUsersList:
        shareType === ShareTypes.SPECIFIC_AUDIENCE
          ? { apiParams: { programLevelFilterInfo: { userIdsToExclude: [userId], programId: contextId } } }
          : {},
      getSelectedUsers(chosen, picker) {
        goBack(picker);
        onChange((now) => ({ ...now, userIds: chosen }));
      },
    });
  }

  const users = (
    <SelectorBox
      text={userIds.length > 0 ? `${userIds.length} ${common.selectedText}` : undefined}
      placeholder={buzz.specificUsers}
      style={HALF_ROW}
      onPress={chooseUsers}
    />
  );
  const programs = (
    <ChoiceSelector
      title={program.selectAProgram}
      choices={start.programs}
      chosenId={contextId}
      emptyText={program.selectAProgram}
      onChoose={chooseId}
    />
  );

  function furtherBoxes() {
    switch (isChosen ? shareType : ShareTypes.NO_TYPE) {
      case ShareTypes.SPECIFIC_CONTEXT:
        return (
          <ChoiceSelector
            title={buzz.selectSkill}
            placeholder={skills.selectASkill}
            choices={start.skills}
            chosenId={contextId}
            emptyText={buzz.alert.youAreNotEnrolledInAnySkill}
            onChoose={chooseId}
          />
        );
      case ShareTypes.SPECIFIC_TEAM:
        return (
          <ChoiceSelector
            title={buzz.selectTeamText}
            choices={start.teams}
            chosenId={contextId}
            emptyText={buzz.alert.youAreNotMemberOfTeamText}
            onChoose={chooseId}
          />
        );
      case ShareTypes.SPECIFIC_PROGRAM:
        return programs;
      case ShareTypes.SPECIFIC_AUDIENCE:
        return (
          <>
            {programs}
            {contextId > 0 && users}
          </>
        );
      case ShareTypes.SPECIFIC:
        return users;
      default:
        return null;
    }
  }

  return (
    <View style={styles.block}>
      <AppText type={TextType.SNORMAL} style={styles.label}>
        {buzz.postingOnText}
      </AppText>
      <View style={styles.boxes}>
        <ChoiceSelector
          title={buzz.selectShareType}
          choices={BuzzPost.shareTypeDropdownData(offered).filter(({ shouldShow }) => shouldShow)}
          chosenId={isChosen ? shareType : undefined}
          onChoose={(id) => onChange(() => chooseShareType(id, given?.contextId))}
        />
        {furtherBoxes()}
      </View>
    </View>
  );
}

const styles = AppStyleSheet.create({
  block: { gap: 8 },
  label: { color: CurrentTheme.Theme.NEUTRALCOLOR },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
