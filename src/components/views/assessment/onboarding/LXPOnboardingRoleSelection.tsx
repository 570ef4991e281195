import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { LoadingState } from '@/components/lists/LoadingState';
import { useFetch } from '@/components/lists/useFetch';
import { AppText, TextType } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';
import { pushScreen } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { AppImages } from '@/theme/AppImages';

import { reportStep } from './leaveOnboarding';
import { OnboardingApi, type OnboardingRole } from './OnboardingApi';
import { OnboardingPage, type OnboardingPageHandle } from './OnboardingPage';
import { OnboardingStepHeader } from './OnboardingStepHeader';
import { RoleTiles } from './RoleTiles';
import { SearchableSelectionList } from './SearchableSelectionList';

const SUGGESTIONS = 9;

/** The first of three steps that greet a newcomer: the role. */
export function LXPOnboardingRoleSelection({ navigation }: ScreenProps<'LXPOnboardingRoleSelection'>) {
  const page = useRef<OnboardingPageHandle>(null);
  const suggested = useFetch(OnboardingApi.fetchSuggestedRoles);
  const [role, setRole] = useState<OnboardingRole>();
  const { results, search } = useRoleSearch();
  // A new key empties the field.
  const [searchKey, setSearchKey] = useState(0);

  const roles = suggested.data?.slice(0, SUGGESTIONS) ?? [];
  const isWaiting = suggested.loadingState === LoadingState.FETCHING;

  function chooseTile(tapped: OnboardingRole) {
    Keyboard.dismiss();
    setRole(tapped === role ? undefined : tapped);
    setSearchKey(searchKey + 1);
  }

  function goOn(skip: boolean) {
    const roleId = (!skip && role?.id) || 0;
    const userAction = skip ? '' : JSON.stringify({ roleSelection: 1, selectedRole: roleId });
    reportStep({ stepId: 1, skip, userAction });
    pushScreen(navigation, 'LXPOnboardingSkillSelection', { roleId });
  }

  const words = texts().lxpOnboarding;
  return (
    <OnboardingPage
      ref={page}
      step={1}
      risesByItself
      picture={AppImages.roleSelection}
      canContinue={role !== undefined}
      onPress={goOn}
    >
      <OnboardingStepHeader
        title={`Hi ${AppConfig.getAppUser()?.firstName ?? ''},`}
        titleBrief={words.tellAboutRole}
        description={words.roleDescription}
        skipDescription={words.skipDescription}
        stepId={1}
        navigation={navigation}
      />
      {(isWaiting || roles.length > 0) && (
        <>
          <AppText type={TextType.SEMIBOLD} numberOfLines={4}>
            {words.suggestedRoles}
          </AppText>
          <RoleTiles roles={isWaiting ? undefined : roles} chosen={role} onPress={chooseTile} />
        </>
      )}
      <AppText type={TextType.SEMIBOLD} numberOfLines={2}>
        {isWaiting || roles.length > 0 ? words.notAbleToFindRole : words.searchForYourRole}
      </AppText>
      <SearchableSelectionList
        onResultsShown={() => page.current?.showEnd()}
        key={searchKey}
        testID="idRoleSearchView"
        placeholderText={words.searchRole}
        results={results}
        labelOf={(item) => item.role}
        keyOf={(item) => item.id}
        performSearch={search}
        onSelection={setRole}
        onPickDropped={() => setRole(undefined)}
      />
    </OnboardingPage>
  );
}

/** What an earlier search found stands until the answer comes. That it found nothing says nothing of the new text. */
function useRoleSearch() {
  const [text, setText] = useState<string>();
  const [earlier, setEarlier] = useState<OnboardingRole[]>();
  const { data: found } = useFetch(
    async (signal) => (text === undefined ? undefined : OnboardingApi.searchRoles(text, signal)),
    { query: text },
  );
  const results = found ?? earlier;

  function search(newText: string) {
    setEarlier(results?.length ? results : undefined);
    setText(newText);
  }
  return { results, search };
}
