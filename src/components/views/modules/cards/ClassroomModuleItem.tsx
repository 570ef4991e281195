import { activitiesText, completedPeopleText } from './cardCounts';
import { cardLayout } from './cardLayout';
import { cardPicture } from './cardPicture';
import { classroomStatus, surveyLine } from './classroomStatus';
import { isSPOCClient } from './isSPOCClient';
import type { ModuleCardProps } from './ModuleCardProps';
import { CardDescription } from './parts/CardDescription';
import { CardFacts } from './parts/CardFacts';
import { CardTags } from './parts/CardTags';
import { getOptionsButton } from './parts/getOptionsButton';
import { RowCard } from './parts/RowCard';
import { CompactStatusLine, StatusLine } from './parts/StatusLine';
import { TallCard } from './parts/TallCard';

export function ClassroomModuleItem(props: ModuleCardProps) {
  const { moduleData: module, onPress, showDueInfo } = props;
  const layout = cardLayout(props);
  const card = { module, picture: cardPicture(module), onPress };
  const isCompleted = module.isClassRoomModuleCompleted();
  const status = isSPOCClient() ? undefined : classroomStatus(module, layout === 'dashboard');
  const statusLine = status && <StatusLine {...status} />;

  switch (layout) {
    case 'toDo':
      return (
        <RowCard {...card} buttons={[getOptionsButton(props)]} footer={showDueInfo && statusLine}>
          <CardTags module={module} />
        </RowCard>
      );
    case 'explore':
      return (
        <RowCard {...card}>
          <CardDescription module={module} lines={3} />
          <CardFacts module={module} counts={[activitiesText(module)]} />
        </RowCard>
      );
    case 'completed': {
      const survey = surveyLine(module);
      const lines = (
        <>
          {statusLine}
          {survey && <StatusLine {...survey} />}
        </>
      );
      return (
        <RowCard {...card} footer={(status ?? survey) && lines}>
          <CardTags module={module} />
          <CardFacts module={module} />
        </RowCard>
      );
    }
    case 'dashboard':
      return (
        <TallCard
          {...card}
          inGrid={props.inGrid}
          progress={isCompleted ? 100 : 0}
          footer={
            showDueInfo && status && <CompactStatusLine {...status} text={status.date ?? status.label} />
          }
        />
      );
    case 'default': {
      const counts = [
        activitiesText(module),
        module.completedLearnersCount > 0 && completedPeopleText(module),
      ];
      return (
        <RowCard
          {...card}
          buttons={[getOptionsButton(props)]}
          footer={statusLine}
          progress={isCompleted ? 100 : undefined}
        >
          <CardDescription module={module} />
          <CardTags module={module} skillOnly />
          <CardFacts module={module} counts={props.hideModuleInfo ? [] : counts} />
        </RowCard>
      );
    }
  }
}
