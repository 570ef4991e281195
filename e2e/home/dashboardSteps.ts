import type { Sandbox } from '../../sandbox/makeSandbox';

/** A widget loads once it has been in view for half a second. */
export const SEEN = { wait: 1200 };

/** Brings the lower widgets to the top, by switching off what stands above them. */
export const withOnly =
  (...keys: string[]) =>
  ({ orders }: Sandbox) => {
    const all = [
      'banner',
      'learningProgress',
      'journey',
      'todo',
      'peopleEvaluations',
      'skills',
      'program',
      'continueLearning',
      'myTeams',
      'customModulesCount1',
      'customModulesCount2',
      'recommended',
      'trending',
      'contentCollection',
      'coaching',
      'myReportees',
      'myCertificates',
    ];
    const entries = all.map((key) => [key, { enabled: keys.includes(key) }]);
    orders.changeEntitlements({ dashboardConfig: Object.fromEntries(entries) });
  };
