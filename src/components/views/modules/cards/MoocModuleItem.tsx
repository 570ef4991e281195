import { cardPicture } from './cardPicture';
import type { ModuleCardProps } from './ModuleCardProps';
import { CardTags } from './parts/CardTags';
import { getOptionsButton } from './parts/getOptionsButton';
import { RowCard } from './parts/RowCard';
import { TallCard } from './parts/TallCard';
import { TypeLabel } from './parts/TypeLabel';

/** A partner's course looks the same in every list. */
export function MoocModuleItem(props: ModuleCardProps) {
  const { moduleData: module, onPress } = props;
  const card = { module, onPress, progress: module.completionPercentage };

  if (props.fromDashboard)
    return <TallCard {...card} picture={{ address: module.moduleImageUrl }} inGrid={props.inGrid} />;
  return (
    <RowCard
      {...card}
      picture={cardPicture(module)}
      buttons={[card.progress !== 100 && getOptionsButton(props)]}
    >
      <CardTags module={module} />
      <TypeLabel module={module} />
    </RowCard>
  );
}
