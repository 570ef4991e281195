import type { Activity } from '../../records/activities';
import { OWN_ADDRESS } from '../../server/ownAddress';

/** What interactive content has in place of a document's pages. */
export function interactiveDetails({ name, content = 'scorm', neverCloses }: Activity) {
  const page = content === 'scorm' || content === 'slides' ? 'scorm' : 'records';
  // There is always a query: the app appends the broker's channel with "&".
  const query = new URLSearchParams({ title: name, content, ...(neverCloses && { neverCloses: 'true' }) });
  const pageUrl = `${OWN_ADDRESS}/pages/${page}/?${query}`;
  return {
    isScrom: content === 'scorm',
    isAnimatedPpt: content === 'slides',
    isXAPI: content === 'xapi',
    lrsConfig: content === 'xapi' ? { endpoint: 'https://lrs.acme.example/xapi/' } : {},
    convertedPagesInfo: [{ pageUrl }],
  };
}
