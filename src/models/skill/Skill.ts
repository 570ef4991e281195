import { type JsonObject, objectsIn } from '@/core/base/json';
import { FileUtils } from '@/core/FileUtils';
import type { SkillScore } from '@/core/state/session';

import { LazyRecord } from '@/models/module/LazyRecord';
import type { Sent } from '@/models/module/ModuleJson';

export interface CompetencyLevel {
  level: number;
  levelName: string;
  levelDescription?: string;
}

export type SkillJson = Sent<{
  skillId: number;
  /** Against its name, the catalogue shows only the records in which it is false. */
  isSkill: boolean;
  name: string;
  description: string;
  imageUrl: string;
  programCategoryId: number;
  programCategoryName: string;
  programId: number;
  programName: string;
  programDescription: string;
  modulesCount: number;
  vuzuvEruvirsCount: number;
  learnersCount: number;
  moduleCountsList: JsonObject[];
  explorableModulesCount: number;
  peersAheadCount: number;
  peersCount: number;
  completionPercentage: number;
  competencyLevel: number;
  competencyLevels: CompetencyLevel[];
  isSelfEnrolled: boolean;
  authorUserId: number;
  authorUserName: string;
  isAccessible: boolean;
  scores: Partial<SkillScore>;
  isSkillPinned: boolean;
  previousSkillScore: number;
  currentSkillScore: number;
  tovrinSkillId: number | string;
  toAllowSelfAssessment: boolean;
  /** Of `SkillAssessmentTypes`. */
  assessmentType: number;
  /** Of `AssessmentState`. */
  status: number;
  assessmentId: number | string;
  careerSkillEnrolledOn: string;
  /** Of `SkillOriginTypes`. */
  enrollmentType: number;
}>;

/** A skill of the organisation's catalogue, with the learner's progress in it. */
export class Skill extends LazyRecord<SkillJson> {
  /** 0 until the skill is saved. */
  skillId = this.json.skillId || 0;
  /** The platform-wide id of the organisation's skill. */
  tovrinSkillId = this.json.tovrinSkillId;
  name = this.json.name || '';
  description = this.json.description || '';
  imageUrl = this.json.imageUrl || '';
  authorUserId = this.json.authorUserId || 0;
  authorUserName = this.json.authorUserName || '';

  programId = this.json.programId || 0;
  programName = this.json.programName || '';
  programDescription = this.json.programDescription || '';
  programCategoryId = this.json.programCategoryId || 0;
  programCategoryName = this.json.programCategoryName || '';

  modulesCount = this.json.modulesCount || 0;
  moduleCountsList = this.json.moduleCountsList || [];
  explorableModulesCount = this.json.explorableModulesCount || 0;
  /** The server's word for trainers. */
  vuzuvEruvirsCount = this.json.vuzuvEruvirsCount || 0;
  learnersCount = this.json.learnersCount || 0;
  peersCount = this.json.peersCount || 0;
  peersAheadCount = this.json.peersAheadCount || 0;

  isAccessible = this.json.isAccessible || false;
  isSelfEnrolled = this.json.isSelfEnrolled === true;
  enrollmentType = this.json.enrollmentType;
  /** There when the learner took the skill up through a career path. */
  careerSkillEnrolledOn = this.json.careerSkillEnrolledOn;
  isSkillPinned = this.json.isSkillPinned || false;
  completionPercentage = this.json.completionPercentage || 0;
  competencyLevel = this.json.competencyLevel || 0;
  competencyLevels = objectsIn(this.json.competencyLevels);
  scores: Partial<SkillScore> = this.json.scores || {};
  previousSkillScore = this.json.previousSkillScore || 0;
  /** 0 is a score; a negative one means none. */
  currentSkillScore = (this.json.currentSkillScore ?? -1) >= 0 ? this.json.currentSkillScore : null;

  toAllowSelfAssessment = this.json.toAllowSelfAssessment || false;
  assessmentId = this.json.assessmentId;
  assessmentType = this.json.assessmentType;
  /** Of the assessment. */
  status = this.json.status;

  /** These two are the screens' to fill. */
  showPinText = false;
  progress: JsonObject = {};

  get isNew() {
    return this.skillId === 0;
  }

  get posterImage() {
    return FileUtils.getPosterImageUrl(this.imageUrl);
  }

  get thumbnailUrl() {
    return FileUtils.getThumbnailUrl(this.imageUrl);
  }

  get completedModules() {
    return Math.round((this.modulesCount * this.completionPercentage) / 100);
  }

  get competencyLevelName() {
    return this.competencyLevels.find(({ level }) => level === this.competencyLevel)?.levelName ?? '';
  }

  setSkillId(id: number) {
    this.skillId = id;
  }

  setName(name: string) {
    this.name = name;
  }

  setImageUrl(url: string) {
    this.imageUrl = url;
  }
}
