import { setTerms, type TermId, type TermForms } from './termForms';

export const ENGLISH_TERMS: Record<TermId, TermForms> = {
  term_program: ['Program', 'Programs'],
  term_skill_short: ['Skill', 'Skills'],
  term_skill_full: ['Skill', 'Skills'],
  term_module: ['Module', 'Modules'],
  term_live_module: ['Live Module', 'Live Modules'],
  term_team: ['Team', 'Teams'],
  term_buzz: ['Buzz', 'Buzz'],
  term_journey: ['Journey', 'Journeys'],
  term_artefact: ['Artifact', 'Artifacts'],
  term_learner: ['Learner', 'Learners'],
  term_administrator: ['Administrator', 'Administrators'],
  term_selfpaced_module: ['Self-paced Module', 'Self-paced Modules'],
  term_mooc_module: ['Online Course', 'Online Courses'],
  term_classroom_module: ['Classroom Module', 'Classroom Modules'],
  term_vuzuveruvir: ['Trainer', 'Trainers'],
  term_survey: ['Survey', 'Surveys'],
  term_ojt: ['On-the-job Training', 'On-the-job Trainings'],
  term_course: ['Course', 'Courses'],
  term_batch: ['Batch', 'Batches'],
  term_lesson: ['Lesson', 'Lessons'],
  term_topic: ['Topic', 'Topics'],
  term_teacher: ['Teacher', 'Teachers'],
  term_student: ['Student', 'Students'],
  term_conditional_program: ['Program', 'Programs'],
  term_conditional_skill: ['Skill', 'Skills'],
};

/** Called at start, so that texts shown before the first sign-in hold words instead of term ids. */
export const applyDefaultTerms = () => setTerms(Object.entries(ENGLISH_TERMS));
