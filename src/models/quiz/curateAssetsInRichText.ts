import { AppConfig } from '@/core/AppConfig';
import { Base64 } from '@/core/base/Base64';

const IMAGE_TAG = /<img[^>]*>/g;
/** A path on the organisation's server. A whole address doesn't match, since it holds a ":". */
const BARE_SOURCE = /([\s"'/])src=(["'])([\w./-]+)\2/;

/** Points the pictures that authors have uploaded at the address which serves them. */
export const curateAssetsInRichText = (html: string) =>
  html.replace(IMAGE_TAG, (tag) =>
    tag.replace(
      BARE_SOURCE,
      (_source, before: string, _quote, path: string) =>
        `${before}src="${AppConfig.getApiUrl(`api/account/getFile/${Base64.btoa(path)}`)}"`,
    ),
  );
