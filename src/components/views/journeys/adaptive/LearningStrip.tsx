import { View } from 'react-native';

import { WidgetHeader, type WidgetHeaderProps } from '@/components/labels/WidgetHeader';
import { CardRow, useCardRow } from '@/components/widgets/CardRow';
import { ExploreModuleItem } from '@/components/views/modules/cards/ExploreModuleItem';
import { ArtifactItem } from '@/components/views/modules/explore/ArtifactItem';
import type { Navigator } from '@/core/navigateTo';
import { Artifact } from '@/models/artifact/Artifact';

import type { Learning } from './skillLearning';

interface Props extends Pick<
  WidgetHeaderProps,
  'title' | 'customRenderer' | 'rightButtonText' | 'onRightButtonPress'
> {
  learning: Learning[];
  navigation: Navigator;
  /** Under which a recommended artifact opens. */
  skillId?: number;
}

const CARD = { width: 186.5, height: 260 };

/** A titled row of modules and artifacts. */
export function LearningStrip({ learning, navigation, skillId, ...header }: Props) {
  const { row, scrollToStart } = useCardRow<Learning>();
  return (
    <View>
      <WidgetHeader
        {...header}
        showRightSideButton={!!header.onRightButtonPress}
        onTitlePress={scrollToStart}
      />
      <CardRow
        ref={row}
        data={learning}
        keyExtractor={({ moduleId }) => String(moduleId)}
        renderItem={({ item }) =>
          item instanceof Artifact ? (
            <ArtifactItem
              scrollTypeHorizontal
              containerStyle={CARD}
              artifactItem={item}
              navigation={navigation}
              viewSource={Artifact.ViewSource.JOURNEY}
              skillId={skillId}
              canShowSkillName={false}
            />
          ) : (
            <ExploreModuleItem
              scrollTypeHorizontal
              containerStyle={CARD}
              isJourneyMode
              moduleData={item}
              navigation={navigation}
              showEnrollButton={false}
              canShowSkillName={false}
            />
          )
        }
      />
    </View>
  );
}
