import type { JsonObject } from '@/core/base/json';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';

import type { SharedContentMeta } from '@/models/buzz/BuzzPost';
import { ArtifactType, ArtifactViewSource } from '@/models/codes/artifactCodes';
import { BuzzPostActionContextTypes } from '@/models/codes/buzzCodes';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { LearnerModule, type LearnerModuleJson } from '@/models/module/LearnerModule';
import type { Sent } from '@/models/module/ModuleJson';

export type ArtifactJson = LearnerModuleJson &
  Sent<{
    id: number | string;
    type: string;
    title: string;
    summary: string;
    image_url: string;
    url: string;
    video_id: string;
    source: string;
    sourceImageUrl: string;
    sourceDisplayName: string;
    skills: string[];
    isEnrolled: boolean;
    content_raw: string;
    content: string;
    content_length: number;
    duration: number;
    estimatedDurationInSecs: number;
    published_date: string;
  }>;

const NOT_RATED = -1;

/** An article, video or podcast from outside. It is a module, so that lists can hold both side by side. */
export class Artifact extends LearnerModule<ArtifactJson> {
  static readonly ArtifactType = ArtifactType;
  static readonly ViewSource = ArtifactViewSource;

  /** Beware: kept as sent, and it may be a text. Journeys and search tell an artifact from a module by that. */
  override moduleId = (this.json.id ?? 0) as number;
  override moduleType: number = ModuleTypes.ARTIFACT;
  override name = this.json.title ?? '';
  override description = this.json.description || this.json.summary || '';
  override moduleImageUrl = this.json.image_url ?? undefined;
  /** The logo of the source. */
  override moduleTypeImageUrl = this.json.sourceImageUrl || undefined;
  /** Where the content is: a video's id, otherwise an address. */
  override enrollmentUrl = (this.json.type === ArtifactType.VIDEO ? this.json.video_id : this.json.url) ?? '';
  override isEnrolledAlready = this.json.isEnrolled ?? false;
  /** Out of `totalRating`; -1 for none. */
  override rating: number = this.json.rating || NOT_RATED;

  totalRating = 5;
  isCompletedAlready = this.json.isCompleted;
  artifactType = this.json.type || '';
  type = this.json.type;
  source = this.json.source;
  summary = this.json.summary;
  skills = this.json.skills || [];
  /** An article's text. */
  content_raw = this.json.content_raw || this.json.content;
  contentLength = this.json.content_length;
  highlights: JsonObject = {};
  publishedOn = this.json.published_date;
  /** Seconds of a video or a podcast. */
  duration = this.json.duration || 0;
  /** The time it takes to read an article. */
  estimatedDurationInSecs = this.json.estimatedDurationInSecs;

  static getSourceImageUrl(source: string, logos: Record<string, string> = {}) {
    return Object.hasOwn(logos, source) ? logos[source] : undefined;
  }

  isArticle() {
    return this.artifactType === ArtifactType.ARTICLE;
  }

  isMappedToSkills() {
    return this.skills.length > 0;
  }

  getArtifactUrl() {
    return this.enrollmentUrl;
  }

  getPosterImage() {
    return this.moduleImageUrl;
  }

  getArtifactDurationInSeconds() {
    return this.isArticle() ? (this.estimatedDurationInSecs ?? 0) : this.duration;
  }

  getArtifactDurationInMinutes() {
    return Math.ceil(this.getArtifactDurationInSeconds() / 60);
  }

  /** What is posted to the feed or a chat. The sentence calls a podcast a video too. */
  get shareArtifactData(): { postContent: string; metaData: SharedContentMeta } {
    const artifactType = this.isArticle() ? ArtifactType.ARTICLE : ArtifactType.VIDEO;
    return {
      postContent: stringTemplateParser(texts().share.shareArtifact, { artifactType }),
      metaData: {
        actionContext: BuzzPostActionContextTypes.ARTIFACT,
        contextId: this.moduleId,
        actionUrl: this.sharableLink,
        contextMeta: {
          artifactType: this.artifactType,
          title: this.name,
          description: this.description,
          thumbnail: this.moduleImageUrl,
          sourceImageUrl: this.moduleTypeImageUrl,
        },
      },
    };
  }

  /** What screens change goes under the server's names too, which are the ones that a new record reads. */
  override toJSON() {
    const { moduleId: id, name: title, isEnrolledAlready: isEnrolled } = this;
    return { ...super.toJSON(), id, title, isEnrolled, isCompleted: this.isCompletedAlready };
  }
}
