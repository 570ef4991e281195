import { AppConfig } from '@/core/AppConfig';
import { FileUtils } from '@/core/FileUtils';
import { LazyRecord } from '@/models/module/LazyRecord';
import type { Sent } from '@/models/module/ModuleJson';

export type ProgramJson = Sent<{
  programId: number;
  name: string;
  imageUrl: string;
  skillCount: number;
  deliveryModel: number;
  programCategoryId: number;
  programCategoryName: string;
  authorUserId: number;
  isAccessible: boolean;
}>;

/** A group of skills. */
export class Program extends LazyRecord<ProgramJson> {
  static readonly DeliveryModels = { TEACHER_LED: 1, ONE_IS_TO_ONE: 2, ONLINE_EDU: 3 } as const;

  /** Only learners and students have a list of programmes. */
  static getProgramsMethodName(userContext: number) {
    const { LEARNER, STUDENT } = AppConfig.UserContexts;
    const hasList = userContext === LEARNER || userContext === STUDENT;
    return hasList ? 'api/program/getProgramsForLearner' : undefined;
  }

  programId = this.json.programId || 0;
  name = this.json.name || '';
  imageUrl = this.json.imageUrl;
  skillCount = this.json.skillCount || 0;
  deliveryModel = this.json.deliveryModel || 0;
  programCategoryId = this.json.programCategoryId || 0;
  programCategoryName = this.json.programCategoryName || '';
  authorUserId = this.json.authorUserId || 0;
  isAccessible = this.json.isAccessible || false;

  /** The programme list's to fill; 0 for none. */
  programScore = 0;

  get isNew() {
    return this.programId === 0;
  }

  get posterImage() {
    return FileUtils.getPosterImageUrl(this.imageUrl ?? '');
  }

  get thumbnailUrl() {
    return FileUtils.getThumbnailUrl(this.imageUrl ?? '');
  }

  setProgramId(id: number) {
    this.programId = id;
  }

  setProgramCategoryID(id: number) {
    this.programCategoryId = id;
  }

  setName(name: string) {
    this.name = name;
  }

  setImageUrl(url: string) {
    this.imageUrl = url;
  }
}
