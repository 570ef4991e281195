import type { TermName } from '../terminology';
import type { Row } from './translated';

/** The Arabic words carry their article, as titles need them. */
export const termTranslations: Record<TermName, Row<[singular: string, plural: string]>> = {
  term_program: [
    ['Programme', 'Programmes'],
    ['कार्यक्रम', 'कार्यक्रम'],
    ['البرنامج', 'البرامج'],
  ],
  term_skill_short: [
    ['Compétence', 'Compétences'],
    ['कौशल', 'कौशल'],
    ['المهارة', 'المهارات'],
  ],
  term_skill_full: [
    ['Compétence', 'Compétences'],
    ['कौशल', 'कौशल'],
    ['المهارة', 'المهارات'],
  ],
  term_module: [
    ['Module', 'Modules'],
    ['मॉड्यूल', 'मॉड्यूल'],
    ['الوحدة', 'الوحدات'],
  ],
  term_live_module: [
    ['Module en direct', 'Modules en direct'],
    ['लाइव मॉड्यूल', 'लाइव मॉड्यूल'],
    ['الوحدة المباشرة', 'الوحدات المباشرة'],
  ],
  term_selfpaced_module: [
    ['Module en autonomie', 'Modules en autonomie'],
    ['स्व-अध्ययन मॉड्यूल', 'स्व-अध्ययन मॉड्यूल'],
    ['الوحدة الذاتية', 'الوحدات الذاتية'],
  ],
  term_mooc_module: [
    ['Cours en ligne', 'Cours en ligne'],
    ['ऑनलाइन कोर्स', 'ऑनलाइन कोर्स'],
    ['الدورة الإلكترونية', 'الدورات الإلكترونية'],
  ],
  term_classroom_module: [
    ['Module en salle', 'Modules en salle'],
    ['कक्षा मॉड्यूल', 'कक्षा मॉड्यूल'],
    ['الوحدة الحضورية', 'الوحدات الحضورية'],
  ],
  term_team: [
    ['Équipe', 'Équipes'],
    ['टीम', 'टीमें'],
    ['الفريق', 'الفِرق'],
  ],
  term_buzz: [
    ['Actus', 'Actus'],
    ['बज़', 'बज़'],
    ['المنشورات', 'المنشورات'],
  ],
  term_journey: [
    ['Parcours', 'Parcours'],
    ['यात्रा', 'यात्राएँ'],
    ['المسار', 'المسارات'],
  ],
  term_artefact: [
    ['Ressource', 'Ressources'],
    ['संसाधन', 'संसाधन'],
    ['المادة', 'المواد'],
  ],
  term_learner: [
    ['Apprenant', 'Apprenants'],
    ['शिक्षार्थी', 'शिक्षार्थी'],
    ['المتعلّم', 'المتعلّمون'],
  ],
  term_administrator: [
    ['Administrateur', 'Administrateurs'],
    ['व्यवस्थापक', 'व्यवस्थापक'],
    ['المسؤول', 'المسؤولون'],
  ],
  term_vuzuveruvir: [
    ['Formateur', 'Formateurs'],
    ['प्रशिक्षक', 'प्रशिक्षक'],
    ['المدرّب', 'المدرّبون'],
  ],
  term_survey: [
    ['Enquête', 'Enquêtes'],
    ['सर्वेक्षण', 'सर्वेक्षण'],
    ['الاستبيان', 'الاستبيانات'],
  ],
  term_ojt: [
    ['Formation sur le terrain', 'Formations sur le terrain'],
    ['कार्यस्थल प्रशिक्षण', 'कार्यस्थल प्रशिक्षण'],
    ['التدريب العملي', 'التدريبات العملية'],
  ],
  term_course: [
    ['Cours', 'Cours'],
    ['कोर्स', 'कोर्स'],
    ['الدورة', 'الدورات'],
  ],
  term_batch: [
    ['Groupe', 'Groupes'],
    ['बैच', 'बैच'],
    ['الدفعة', 'الدفعات'],
  ],
  term_lesson: [
    ['Leçon', 'Leçons'],
    ['पाठ', 'पाठ'],
    ['الدرس', 'الدروس'],
  ],
  term_topic: [
    ['Sujet', 'Sujets'],
    ['विषय', 'विषय'],
    ['الموضوع', 'الموضوعات'],
  ],
  term_teacher: [
    ['Enseignant', 'Enseignants'],
    ['शिक्षक', 'शिक्षक'],
    ['المعلّم', 'المعلّمون'],
  ],
  term_student: [
    ['Élève', 'Élèves'],
    ['छात्र', 'छात्र'],
    ['الطالب', 'الطلاب'],
  ],
};
