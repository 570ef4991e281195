import { useEffect } from 'react';

import type { Navigator } from '@/core/navigateTo';

import { SkillGrid } from './SkillGrid';
import { useSkillCatalogue } from './useSkillCatalogue';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    SkillTabItem: { count?: number } | undefined;
  }
}

interface Props {
  navigation: Navigator & { isFocused(): boolean; setParams(params: { count: number }): void };
}

/** The catalogue as a tab of home, whose label shows the count. */
export function SkillTab({ navigation }: Props) {
  const catalogue = useSkillCatalogue({});
  const count = catalogue.data?.length;
  useEffect(() => {
    if (count !== undefined) navigation.setParams({ count });
  }, [count, navigation]);

  return <SkillGrid catalogue={catalogue} navigation={navigation} />;
}
