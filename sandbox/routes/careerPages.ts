import { serveStatic } from '@hono/node-server/serve-static';

import { drawOrganisationChart } from '../documents/organisationChart';
import { pdfOf } from '../documents/pdfOf';
import { routeGroup } from '../server/routeGroup';
import { sendBytes } from '../server/sendBytes';

/** They lie at their service's own address, and are loaded without a token. */
export const careerPages = routeGroup();

careerPages.get('/svc/lxp-self-service/', serveStatic({ path: 'sandbox/files/career-path.html' }));

careerPages.get('/svc/lxp-self-service/:file{organisation-chart.pdf}', (c) =>
  sendBytes(c, pdfOf([drawOrganisationChart(c.var.records.users)]), c.req.param('file')),
);
