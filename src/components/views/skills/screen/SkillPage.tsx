import { useState } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';

import { BelowCollapsedHeader } from '@/components/collapsingHeader/BelowCollapsedHeader';
import { CollapsingHeaderScrollView } from '@/components/collapsingHeader/CollapsingHeaderScrollView';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { SimpleTabStrip } from '@/components/tabs/SimpleTabStrip';
import { CompletionBar } from '@/components/views/skills/CompletionBar';
import type { SkillDetails } from '@/components/views/skills/fetchSkillDetails';
import { moduleCountText } from '@/components/views/skills/moduleCountText';
import { PictureBackButton } from '@/components/views/skills/PictureBackButton';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { BuzzTypes, ShareTypes } from '@/models/codes/buzzCodes';
import type { SkillJson } from '@/models/skill/Skill';
import { Piece } from '@/navigation/Piece';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { EnrollNowButton, enrollNowUrl } from './EnrollNowButton';
import { SkillModuleExploreTab } from './SkillModuleExploreTab';
import { SkillModuleSearch } from './SkillModuleSearch';
import { SkillModulesTab } from './SkillModulesTab';
import { SkillScreenTabIndex, skillTabs } from './skillTabs';
import { UnEnrollLink } from './UnEnrollLink';

const { INFO, BUZZ, EXPLORE } = SkillScreenTabIndex;

interface Props {
  details: SkillDetails;
  skill: SkillJson & { skillId: number };
  navigation: Navigator;
  onBack: () => void;
  onUnEnrolled: () => void;
}

/** A skill's picture and facts over its tabs. Only the chosen tab's content exists. */
export function SkillPage({ details, skill, navigation, onBack, onUnEnrolled }: Props) {
  const { skillId } = skill;
  const tabs = skillTabs();
  const canExplore = tabs.some(({ index }) => index === EXPLORE);
  const [tabIndex, setTabIndex] = useState<number>(details.modulesCount === 0 && canExplore ? EXPLORE : INFO);

  const url = enrollNowUrl(skillId);
  const canUnEnroll = !!details.isSelfEnrolled && !!AppConfig.getAppUser()?.isSelfServiceEnabled();
  const facts = [skill.programCategoryName, skill.programName, moduleCountText(details.modulesCount ?? 0)];
  const { ACCENTCOLOR, PALEGREY } = CurrentTheme.Theme;

  return (
    <SafeAreaView edges={['bottom', 'left', 'right']} style={[CommonStyles.flex, CommonStyles.bgColor]}>
      <CollapsingHeaderScrollView
        hasOwnScroller
        image={skill.imageUrl}
        title={skill.name ?? ''}
        description={facts.filter(Boolean).join(' | ')}
        headerLeft={<PictureBackButton onPress={onBack} />}
        headerRight={
          url !== '' && (
            <EnrollNowButton
              onPress={() => navigateTo(navigation, RouteNames.CUSTOM_WEB_URL_WITH_PARAMS_VIEW, { url })}
            />
          )
        }
        extraButton={
          canUnEnroll && (
            <UnEnrollLink
              skillId={skillId}
              userSkillRoleName={details.userSkillRoleName ?? ''}
              onUnEnrolled={onUnEnrolled}
            />
          )
        }
        belowHeader={
          <>
            <CompletionBar percent={details.completionPercentage ?? 0} color={ACCENTCOLOR} track={PALEGREY} />
            <SimpleTabStrip tabs={tabs} activeIndex={tabIndex} onChoose={setTabIndex} />
          </>
        }
      >
        {tabIndex === INFO && (
          <SkillModulesTab
            skillId={skillId}
            skillDescription={skill.description ?? ''}
            navigation={navigation}
            onClickExplore={canExplore ? () => setTabIndex(EXPLORE) : undefined}
          />
        )}
        {tabIndex === BUZZ && <BuzzTab skill={skill} navigation={navigation} />}
        {tabIndex === EXPLORE && <ExploreTab skill={skill} navigation={navigation} />}
      </CollapsingHeaderScrollView>
    </SafeAreaView>
  );
}

type TabProps = Pick<Props, 'skill' | 'navigation'>;

function BuzzTab({ skill, navigation }: TabProps) {
  const buzzName = texts().terms.buzz;
  return (
    <BelowCollapsedHeader>
      <Piece
        of="SkillBuzzTab"
        contextId={skill.skillId}
        contextName={skill.name ?? ''}
        navigation={navigation}
        shareType={ShareTypes.SPECIFIC_CONTEXT}
        isInsideSkill
        screenProps={{ buzzType: BuzzTypes.NORMAL, buzzName }}
      />
    </BelowCollapsedHeader>
  );
}

function ExploreTab({ skill: { skillId }, navigation }: TabProps) {
  if (!ApplicationConfiguration.isPazijexSearchEnabled)
    return <SkillModuleExploreTab skillId={skillId} navigation={navigation} />;
  return (
    <BelowCollapsedHeader>
      <SkillModuleSearch skillId={skillId} />
    </BelowCollapsedHeader>
  );
}
