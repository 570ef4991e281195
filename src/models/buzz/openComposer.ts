import { type Navigator, pushScreen, showAgain } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { BuzzTypes } from '@/models/codes/buzzCodes';

import type { CreateBuzzParams } from './createBuzzParams';

/** Tells the posts apart that somebody can be writing. */
export function postInComposer({ editBuzzPreReq, buzzCreatePreReq = {} }: CreateBuzzParams = {}) {
  if (editBuzzPreReq?.buzzPostId) return `draft ${editBuzzPreReq.buzzPostId}`;
  const { buzzType = BuzzTypes.NORMAL, buzzPostShareType, contextId = 0 } = buzzCreatePreReq;
  return ['post', buzzType, contextId && buzzPostShareType, contextId].join(' ');
}

/** A notification can have covered a post that is being written: that one comes up, and any other stays as it is. */
export function openComposer(navigation: Navigator, params: CreateBuzzParams) {
  const post = postInComposer(params);
  const isOpen = showAgain(
    navigation,
    (open) => open.name === RouteNames.CREATE_BUZZ_VIEW && postInComposer(open.params) === post,
  );
  if (!isOpen) pushScreen(navigation, RouteNames.CREATE_BUZZ_VIEW, params);
}
