import { FileUtils } from '@/core/FileUtils';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { PosterImages } from '@/models/module/moduleMedia';

export interface CardPictureSource {
  address?: string;
  /** For a module without a picture, or whose picture fails. Without one, the app's placeholder. */
  poster?: string;
}

/** The copy of its picture that each kind of module shows on a card. */
export function cardPicture({ moduleType, moduleImageUrl }: LearnerModule): CardPictureSource {
  switch (moduleType) {
    case ModuleTypes.LIVE:
      return { address: FileUtils.getThumbnailUrl(moduleImageUrl), poster: PosterImages.LIVE_MODULE };
    case ModuleTypes.CLASSROOM:
      return { address: FileUtils.getThumbnailUrl(moduleImageUrl), poster: PosterImages.CLASS_ROOM };
    case ModuleTypes.MOOC:
      return { address: moduleImageUrl, poster: PosterImages.MOOC_MODULE };
    default:
      return { address: FileUtils.getPosterImageUrl(moduleImageUrl), poster: PosterImages.SELF_PACED };
  }
}
