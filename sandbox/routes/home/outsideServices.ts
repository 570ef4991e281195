import type { Context } from 'hono';

import { edition } from '../../edition';
import { elsewhere } from '../../records/addresses';
import { redirectingLink } from '../../records/signInLinks';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { ASSET_STORE } from '../assetStore';
import { noteLeakedToken } from '../signIn/admit';

/** What home asks of others than the organisation. None of them knows the access token. */
export const outsideServices = routeGroup();

const ADVISORY = '/hr/advisory_api/GetAdvisoryUploadScore';

function advisoryScore(c: Context<SandboxEnv>, userName: string) {
  const found = Object.entries(c.var.records.advisoryScores).filter(
    ([name]) => name === userName.toLowerCase(),
  );
  return c.json(found.map(([, score]) => score));
}

outsideServices.get(`${ADVISORY}/`, (c) =>
  advisoryScore(c, c.req.header('EmployeeCode') || refuse(400, 'The EmployeeCode is missing.')),
);

outsideServices.get(`${ADVISORY}/:userName`, (c) => {
  noteLeakedToken(c);
  return advisoryScore(c, c.req.param('userName'));
});

const tile = (picture: string, backgroundColor: string, action: object) => ({
  imageUrl: `${OWN_ADDRESS}/img/partners/${picture}.png`,
  backgroundColor,
  ...action,
});

/** Three client editions have a file of tiles in place of the server's partners. */
outsideServices.on(
  'GET',
  ['tajuleshrlxp', 'nolojimauto', 'negacox'].map(
    (client) => `${ASSET_STORE}/appassets/collections/tovrin_${client}.json`,
  ),
  (c) => {
    noteLeakedToken(c);
    return c.json([
      tile('field-journal', '#0b4a4f', { navigateUrl: elsewhere('The Field Journal') }),
      tile('water-institute', '#e3f1fd', {
        navigateUrl: elsewhere('Water Institute'),
        canOpenInAppBrowser: false,
      }),
      tile('safety-council', '#ffd166', { searchString: 'safety' }),
    ]);
  },
);

const standIn = (c: Context, title: string) =>
  elsewhere(title).replace(OWN_ADDRESS, new URL(c.req.url).origin);

/** The events site's front door, which sends the visitor on to `target`. */
outsideServices.get('/pages/live-events/', (c) =>
  c.redirect(standIn(c, `Live events: ${c.req.query('target') ?? ''}`)),
);

/** A meeting's link ends at the meeting, or at a page that only names it. */
outsideServices.get('/meet/:id{[0-9]+}', (c) => {
  noteLeakedToken(c);
  const meeting =
    c.var.records.openMeetings.get(Number(c.req.param('id'))) ?? refuse(404, 'No such meeting.');
  const address = standIn(c, 'Meeting');
  return c.redirect(
    meeting.isBrowserUnsupported
      ? `/meet/unsupported?meetingCode=${c.req.param('id')}&ref=${address}`
      : address,
  );
});
outsideServices.get('/meet/unsupported', (c) => c.text('This browser is not supported.'));

const isGroup = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
const releasedOf = (ids: string) => ids.split(',')[0];

/** Makes the link that hands a white-label edition over to the maker's app. */
outsideServices.post('/link-service/v1/shortLinks', async (c) => {
  noteLeakedToken(c);
  if (c.req.query('key') !== edition.FIREBASE_WEB_API_KEY) refuse(400, 'API key not valid.');
  const { dynamicLinkInfo: info, suffix } = await checkedBody(c, {
    dynamicLinkInfo: isGroup,
    suffix: isGroup,
  });
  const link = is.filled(info.link) ? info.link : '';
  const checks = {
    domainUriPrefix: [edition.SHORT_LINK_DOMAIN_ANDROID, edition.SHORT_LINK_DOMAIN_IOS].includes(
      String(info.domainUriPrefix),
    ),
    link: /^https?:\/\/[^/]+\/appswitch\/./.test(link),
    androidPackageName: Object(info.androidInfo).androidPackageName === releasedOf(edition.MAKER_APP_IDS),
    iosBundleId: Object(info.iosInfo).iosBundleId === releasedOf(edition.MAKER_IOS_APP_IDS),
    iosAppStoreId: Object(info.iosInfo).iosAppStoreId === edition.MAKER_APP_STORE_ID,
    enableForcedRedirect: Object(info.navigationInfo).enableForcedRedirect === true,
    option: suffix.option === 'SHORT',
  };
  const faulty = Object.entries(checks).filter(([, isRight]) => !isRight);
  if (faulty.length) refuse(400, `Missing or wrong: ${faulty.map(([name]) => name).join(', ')}.`);
  return c.json({ shortLink: redirectingLink(c.var.records, link) });
});
