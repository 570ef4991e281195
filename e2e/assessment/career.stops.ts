import { SEEN, withOnly } from '../home/dashboardSteps';
import type { Sandbox } from '../../sandbox/makeSandbox';
import { OWN_ADDRESS } from '../../sandbox/server/ownAddress';
import type { Stop } from '../stops/Stop';

const putOnTop = withOnly();

function showRole(sandbox: Sandbox) {
  sandbox.orders.openProEdition({ showRoleTile: true });
  putOnTop(sandbox);
}

export const stops: Stop[] = [
  {
    name: 'the career pages',
    arrange: showRole,
    steps: [SEEN, { press: 'Select Career Path' }, { pageSays: { type: 'upskilling-request' } }],
    shows: ['Career Progression Request'],
  },
  {
    name: 'an approved career request',
    arrange(sandbox) {
      showRole(sandbox);
      sandbox.orders.requestCareerStep();
    },
    steps: [SEEN, { press: 'Start Upskilling' }, { wait: 1500 }],
    shows: ['Manager Remarks', 'Remote Diagnostics'],
  },
  {
    name: 'the organisation chart',
    route: 'PdfViewer',
    params: { url: `${OWN_ADDRESS}/svc/lxp-self-service/organisation-chart.pdf` },
  },
  {
    name: 'personal data',
    route: 'MyProfileInfoWebView',
    params: ({ users }) => ({ profileData: users[0]! }),
    steps: [{ wait: 1000 }, { pageSays: { type: 'DOWNLOAD_PDF', value: 'JVBERi0=' } }],
  },
  {
    name: 'a page for the web only',
    route: 'ViewFeatureNotSupported',
    params: {
      title: 'Mobile view not supported.',
      description: 'Please login through web to view your reportee’s career upskilling request',
      image: 'notSupported',
    },
    shows: ['Go Back'],
  },
];
