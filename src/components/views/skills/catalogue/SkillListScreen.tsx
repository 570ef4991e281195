import type { FullScreenWidgetProps } from '@/components/views/modules/lists/FullScreenWidgetProps';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

import { SkillGrid } from './SkillGrid';
import { useHeaderSearch } from './useHeaderSearch';
import { useSkillCatalogue } from './useSkillCatalogue';

declare module '@/models/links/linkedRoutes' {
  interface MaxedSingleWidgetParams {
    /** The skill list shows only this programme's skills, and speaks of them in the programme's terms. */
    programId?: number;
    fromProgramWidget?: 'fromProgramWidget';
    isSelfEnrolled?: boolean | null;
  }
}

/** The catalogue on a screen of its own, with a search in the header. */
export function SkillListScreen({ navigation, fromProgramWidget, ...source }: FullScreenWidgetProps) {
  const catalogue = useSkillCatalogue(source);
  const { searchSkill, mySkillsWithCount } = texts().module;
  const count = catalogue.data?.length;
  const title = count ? stringTemplateParser(mySkillsWithCount, { count: `(${count})` }) : undefined;
  const searchText = useHeaderSearch(searchSkill, title);

  return <SkillGrid {...{ catalogue, navigation, searchText, fromProgramWidget }} />;
}
