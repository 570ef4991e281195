import { useRef, useState } from 'react';

import { AppAlert } from '@/components/dialogs/AppAlert';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { OptionsSheet } from '@/components/dialogs/OptionsSheet';
import { showNotice } from '@/components/notice/showNotice';
import { AppConfig } from '@/core/AppConfig';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { showActionSheet } from '@/platform/alert/actionSheet';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { AppImages } from '@/theme/AppImages';

import type { Team } from '../Team';
import type { TeamCardActions } from './TeamCard';
import type { useTeams } from './useTeams';

/** What the cards of a list do. `dialogs` has to be drawn beside the list. */
export function useTeamActions({ join, remove }: ReturnType<typeof useTeams>, navigation: Navigator) {
  const sheet = useRef<ModalHandle>(null);
  const [leaving, setLeaving] = useState<Team>();

  const onPress = useLatestCallback((team: Team) => {
    if (team.isDisabled) return showDisabled();
    navigateTo(navigation, RouteNames.TEAM_VIEW, {
      teamId: team.teamId,
      title: team.name,
      isTeamOwner: team.teamOwnerId === AppConfig.getAppUser()?.userId,
      team,
    });
  });

  const onDelete = useLatestCallback((team: Team) => {
    if (!PlatformUtils.isiOS()) {
      setLeaving(team);
      return sheet.current?.open();
    }
    const text = texts().team.deleteTeam;
    showActionSheet(texts().common.cancelText, [
      { text, isDestructive: true, onPress: () => confirmDeletion(team) },
    ]);
  });

  function confirmDeletion(team: Team) {
    const { common, team: words } = texts();
    AppAlert.show({
      title: common.alert.deleteConfirmationText,
      message: stringTemplateParser(words.alert.deleteConfirmationMessage, {
        team: team.name,
      }),
      positiveText: common.noText,
      negativeText: common.yesText,
      onNegative: () => void remove(team),
    });
  }

  const actions: TeamCardActions = { onPress, onRequestToJoin: join, onDelete };
  return {
    actions,
    dialogs: (
      <OptionsSheet
        ref={sheet}
        title={leaving?.name ?? ''}
        options={[
          {
            label: texts().common.deleteText,
            glyph: AppImages.trash,
            onChoose: () => leaving && confirmDeletion(leaving),
          },
        ]}
      />
    ),
  };
}

function showDisabled() {
  const text = texts().team.teamDisabled;
  if (PlatformUtils.isiOS()) AppAlert.show({ message: text, neutralText: texts().common.okayText });
  else showNotice({ text, color: 'ALERT', duration: 'short' });
}
