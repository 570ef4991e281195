import { SEEN, withOnly } from '../home/dashboardSteps';
import { SettingIds } from '../../sandbox/records/settings';
import { skills } from '../../sandbox/records/skills';
import type { Stop } from '../stops/Stop';

/** Puts one of the two custom lists right under the banner. */
const only = (key: string) => withOnly('banner', key);

/** As "View All" hands it on: no other list than the dashboard's would open. */
const fullScreen = {
  key: 15,
  title: 'Picked for the Field',
  apiCallType: 'POST',
  url: 'api/module/getCuratedModules',
  params: {
    skillIds: [skills.safety, skills.service, skills.selling, skills.products, skills.repair].map(
      ({ skillId }) => skillId,
    ),
  },
};

export const stops: Stop[] = [
  {
    name: 'a paged list on home',
    arrange: only('customModulesCount1'),
    steps: [SEEN],
    shows: ['Enrolled', 'View All'],
  },
  {
    name: 'an outside list on home',
    arrange: only('customModulesCount2'),
    steps: [SEEN],
    shows: ['module-card-101'],
  },
  {
    name: 'a list that fails on home',
    arrange(sandbox) {
      only('customModulesCount2')(sandbox);
      sandbox.orders.fail('learning/assigned', 503, { times: Infinity });
    },
    steps: [SEEN],
    shows: ['Try Again'],
  },
  {
    name: 'full screen',
    arrange: only('customModulesCount1'),
    route: 'MaxedSingleWidgetView',
    params: fullScreen,
    shows: ['Enrolled'],
  },
  {
    name: 'full screen, with prices',
    arrange(sandbox) {
      only('customModulesCount1')(sandbox);
      sandbox.orders.changeSetting(SettingIds.LEARNING_WALLET_CONFIGURATION, { enabled: true });
    },
    route: 'MaxedSingleWidgetView',
    params: fullScreen,
    shows: ['Free'],
  },
  { name: 'no such widget', route: 'MaxedSingleWidgetView', params: { key: 3, title: 'Progress' } },
];
