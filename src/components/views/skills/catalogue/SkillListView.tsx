import { MOST_TILES } from '@/components/views/skills/gridColumns';
import { WidgetBody } from '@/components/widgets/WidgetBody';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import type { DeclaredPieces } from '@/navigation/slots';

import { CirculationNotice } from './CirculationNotice';
import { openSkill } from './openSkill';
import { SkillCardList } from './SkillCardList';
import { SkillsByProgramList } from './SkillsByProgramList';
import { useSkillCatalogue } from './useSkillCatalogue';
import { useWidgetReport } from './useWidgetReport';

/** The catalogue on the dashboard: a row of the first skills, or a row for each programme. */
export function SkillListView(props: DeclaredPieces['SkillListView']) {
  const { navigation, showLimitedItems, onRendered } = props;
  const catalogue = useSkillCatalogue(props);
  const skills = catalogue.data ?? [];
  const isGrouped = ApplicationConfiguration.isProgramGroupingAvailable;
  useWidgetReport(props, catalogue, isGrouped ? undefined : skills.length);

  return (
    <WidgetBody widgetKey={DashboardWidgetKeys.SKILLS} status={catalogue}>
      <CirculationNotice />
      {isGrouped ? (
        <SkillsByProgramList skillsData={skills} navigation={navigation} />
      ) : (
        <SkillCardList
          horizontal
          skillsData={showLimitedItems ? skills.slice(0, MOST_TILES) : skills}
          onPress={(skill) => openSkill(navigation, skill)}
          onReceivingListRef={onRendered}
        />
      )}
    </WidgetBody>
  );
}
