import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import type { ContentCollection } from '@/models/collection/ContentCollection';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    ContentCollectionDetailView: { collectionId: number | string };
  }
}

export const openCollection = (navigation: Navigator, { id, name }: ContentCollection) =>
  navigateTo(navigation, RouteNames.CONTENT_COLLECTION_DETAIL, {
    collectionId: id,
    title: name ?? undefined,
  });
