import { memo } from 'react';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { ExploreModuleItem } from '@/components/views/modules/cards/ExploreModuleItem';
import { ArtifactItem } from '@/components/views/modules/explore/ArtifactItem';
import { LearningContentCard } from '@/components/views/search/content/LearningContentCard';
import type { Navigator } from '@/core/navigateTo';
import { Artifact } from '@/models/artifact/Artifact';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { LearnerModule } from '@/models/module/LearnerModule';

import type { PickedModule } from './pickedModules';

interface Props {
  module: PickedModule;
  navigation: Navigator;
  isSelected: boolean;
  /** A mark takes it out of the choice, and there is none to tick. */
  isPreview?: boolean;
  /** Without it the card only shows. */
  onToggle?: (module: PickedModule) => void;
}

/** A module in a grid of two columns, as its search knows it. The card itself doesn't open it. */
export const PickedModuleCard = memo(function PickedModuleCard(props: Props) {
  const { module, navigation, isSelected, isPreview, onToggle } = props;
  if (!(module instanceof LearnerModule))
    return 'type' in module ? (
      <LearningContentCard
        rowData={module}
        isSelectionEnabled
        selected={isSelected}
        isPreview={isPreview}
        canEdit={!!onToggle}
        onPressSelectTag={onToggle}
      />
    ) : null;

  const isArtifact = module instanceof Artifact || module.moduleType === ModuleTypes.ARTIFACT;
  // Its own card has no tag, so it couldn't be chosen or taken out.
  if (isArtifact && !onToggle)
    return (
      <ArtifactItem
        artifactItem={module instanceof Artifact ? module : new Artifact(module.toJSON())}
        navigation={navigation}
        viewSource={Artifact.ViewSource.JOURNEY}
        containerStyle={styles.card}
      />
    );

  return (
    <ExploreModuleItem
      moduleData={module}
      navigation={navigation}
      showEnrollButton={false}
      canShowSkillName={false}
      canShowEnrolledLabel={false}
      isNavigationAllowed={false}
      isSelectionEnabled={!!onToggle}
      canEdit
      defaultSelection={isSelected}
      containerStyle={styles.card}
      onPressSelectTag={() => onToggle?.(module)}
    />
  );
});

// As wide as its column, of which there are two on every screen.
const styles = AppStyleSheet.create({ card: { width: 'auto', alignSelf: 'stretch', flexGrow: 1 } });
