import { ArtifactsSearchResultView } from '@/components/views/search/results/ArtifactsSearchResultView';
import type { ResultsHost } from '@/components/views/search/results/ResultsHost';

import { type ContentKind, ContentKindFilterButtons } from './ContentKindFilterButtons';
import { MySkillModulesList } from './MySkillModulesList';
import type { MySkillModules } from './useMySkillModules';

interface Props {
  skillId: number;
  navigation: ResultsHost;
  list: MySkillModules;
  available: Record<ContentKind, boolean>;
  kind?: ContentKind;
  onPressKind: (kind: ContentKind) => void;
  onClickExplore?: () => void;
}

/** What a learner already has in a skill. It fills its parent. */
export const MyLearningTab = ({ skillId, navigation, list, ...tab }: Props) => (
  <>
    <ContentKindFilterButtons available={tab.available} selected={tab.kind} onPress={tab.onPressKind} />
    {tab.kind === 'artefacts' && (
      <ArtifactsSearchResultView
        isFetchArtefact
        filterEnrolledArtifacts
        canShowSkillName
        isInColumn
        skillId={skillId}
        navigation={navigation}
      />
    )}
    {tab.kind === 'modules' && (
      <MySkillModulesList list={list} navigation={navigation} onClickExplore={tab.onClickExplore} />
    )}
  </>
);
