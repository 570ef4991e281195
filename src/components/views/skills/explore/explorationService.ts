import { fetchSkillDetails } from '@/components/views/skills/fetchSkillDetails';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { emptyFn } from '@/core/base/emptyFn';
import { isObject, objectsIn } from '@/core/base/json';
import { RequestError, requestJson, requestText } from '@/core/http/requestJson';
import { requestList } from '@/core/http/requestList';
import { LearnerModule, type LearnerModuleJson } from '@/models/module/LearnerModule';
import type { Sent } from '@/models/module/ModuleJson';
import { getAllProviders } from '@/models/partners/getAllProviders';
import { isListType, type UserDefinedField } from '@/models/people/userDefinedFields';
import { ExplorableSkill, type ExplorableSkillJson } from '@/models/skill/ExplorableSkill';

type SkillExplorationData = Sent<{
  skillsData: ExplorableSkillJson[];
  userDefinedFields: UserDefinedField[];
}>;

type SkillAssignment = Sent<{ skillId: number; isMandatory: boolean; competencyLevel: number }>;

/** All skills on offer, with those marked that the organisation assigns to people like the learner. */
export async function fetchExplorableSkills(selectsAssigned: boolean, signal: AbortSignal) {
  const url = AppConfig.getApiUrl('api/skill/getSkillExplorationDataForLearner/true');
  const answer = await requestJson<SkillExplorationData>(url, { signal });
  if (!isObject(answer)) throw new RequestError('unreadable');
  const assignments = await fetchAssignments(objectsIn(answer.userDefinedFields), signal);

  const isExcluded = ({ tovrinSkillId }: ExplorableSkillJson) =>
    ApplicationConfiguration.shouldExcludeTovrinSkills && Number(tovrinSkillId) > 0;

  return objectsIn(answer.skillsData)
    .filter((record) => !isExcluded(record))
    .map((record) => {
      const skill = new ExplorableSkill(record);
      const assignment = assignments.find(({ skillId }) => skillId === skill.skillId);
      if (assignment) {
        skill.setAssignableToUser(true);
        skill.setMandatory(!!assignment.isMandatory);
        skill.setCompetencyLevel(assignment.competencyLevel ?? skill.getCurrentCompetencyLevel());
        if (selectsAssigned) skill.setSelected(true);
      }
      skill.checkAndSetBasicCompetencyLevel();
      return skill;
    });
}

function fetchAssignments(fields: UserDefinedField[], signal: AbortSignal) {
  const values = AppConfig.getAppUser()?.metaInformation ?? {};
  const body = fields.filter(isListType).map(({ fieldId, fieldName }) => ({
    fieldId,
    // The server is used to "NaN" for a field without a value.
    fieldValue: String(parseInt(values[AppConfig.getFormattedFieldKey(fieldName)] ?? '', 10)),
  }));
  const url = AppConfig.getApiUrl('api/skill/getSkillAssignmentsForUDFValues');
  return requestList<SkillAssignment>(url, { method: 'POST', body, signal });
}

export async function mapSkillsToLearner(skills: ExplorableSkill[]) {
  await requestText(AppConfig.getApiUrl('api/skill/mapSpecificSkillsToUser'), {
    method: 'POST',
    body: {
      skills: skills.map((skill) => ({
        skillId: skill.skillId,
        competencyLevel: skill.getCurrentCompetencyLevel(),
      })),
      userContext: AppConfig.UserContexts.LEARNER,
      fieldsToUpdate: null,
      isSelfEnrolled: true,
    },
  });
}

export type SkillPreview = Awaited<ReturnType<typeof fetchSkillPreview>>;

/** A skill that the learner is considering, and the modules that can be explored under it. */
export async function fetchSkillPreview(skillId: number, signal: AbortSignal) {
  const { skill, enrolledLearnerCount } = await fetchSkillDetails(skillId, signal);
  if (!skill) throw new RequestError('unreadable');
  const id = encodeURIComponent(skillId);
  const url = AppConfig.getApiUrl(`api/module/getSkillDetailsSummaryForExplore/${id}`);
  const records = await requestList<LearnerModuleJson>(url, { signal });
  await getAllProviders().catch(emptyFn);
  return {
    skill: new ExplorableSkill(skill),
    enrolledLearnerCount: enrolledLearnerCount ?? 0,
    modules: records.map((record) => new LearnerModule(record)),
  };
}
