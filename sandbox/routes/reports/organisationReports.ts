/*
 * Sums up what a manager's people have learned: as a whole, by person, by the value of a field,
 * and by module. Each report checks its body against reportFields, lets askedPeople pick the
 * people and decide whether the user may ask, and passes them to learningOf. The shared figures
 * then come from figuresOf, applied to one person's learning or to that of a group joined by
 * learningOfAll. Two further routes list the manager types and the fields to choose from.
 */
import { figuresOf, learningOfAll, percent, scoreOf, assessmentsOf } from '../../reports/figures';
import { learningOf, type Learner } from '../../reports/learningOf';
import { choiceOf, fieldValuesById } from '../../records/fieldValues';
import type { Records } from '../../records/makeRecords';
import { lineOf, managerTypes } from '../../records/managerTypes';
import type { User } from '../../records/users';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { routeGroup } from '../../server/routeGroup';
import { askedPeople, reportFields } from './askedPeople';

/** What a manager's people have learned, in sums. */
export const organisationReports = routeGroup();

const REPORTS = '/api/organisationalanalytics';

organisationReports.get(`${REPORTS}/getManagerTypeDefinitions`, (c) => c.json(managerTypes));

// The fields from the records are followed by one that is written out here. It has no allowed
// values and isn't mandatory.
organisationReports.get(`${REPORTS}/getUserDefinedFieldList`, (c) =>
  c.json([
    ...c.var.records.userDefinedFields.map(({ fieldId, fieldName, fieldType, allowedValues }) => ({
      fieldId,
      fieldName,
      fieldType,
      allowedValues,
      fieldValue: null,
      isMandatory: true,
      isCustomField: true,
    })),
    {
      fieldId: 21,
      fieldName: 'Assembly point',
      fieldType: 'String',
      allowedValues: null,
      fieldValue: null,
      isMandatory: false,
      isCustomField: true,
    },
  ]),
);

organisationReports.post(`${REPORTS}/getOrganisationReportAggregateCounts`, async (c) => {
  const learners = learningOf(c.var.records, askedPeople(c, await checkedBody(c, reportFields)));
  const { moduleCount, participationCount, completionCount, passCount, assesmentCount, averageScore } =
    figuresOf(learningOfAll(learners));
  // The first three shares split the modules without overlap. With 10 modules, 7 begun and 4 of
  // those completed, they are taken from 4, 3 and 3 out of 10.
  return c.json({
    moduleCompletionPercentage: percent(completionCount, moduleCount),
    inProgressPercentage: percent(participationCount - completionCount, moduleCount),
    notStartedPercentage: percent(moduleCount - participationCount, moduleCount),
    assesmentPassPercentage: percent(passCount, assesmentCount),
    assesmentAverageScore: averageScore,
  });
});

/** How a report names a person. Made once for all of its rows. */
function rowMaker(records: Records) {
  // Collected once, so that each row needs a single look into the set instead of a search through
  // all users. Being somebody's project lead counts as having reportees, too.
  const managerIds = new Set(
    records.users.flatMap(({ managerId, projectLeadId }) => [managerId, projectLeadId]),
  );
  // The field values are spread first, so the members written out below win if a name occurs
  // twice.
  return (user: User) => ({
    ...fieldValuesById(records, user),
    userId: user.userId,
    user_Id: user.userId,
    userName: user.userName,
    userFullName: `${user.firstName} ${user.lastName}`,
    hasReportees: managerIds.has(user.userId),
  });
}

organisationReports.post(`${REPORTS}/getOrganisationReportByUser`, async (c) => {
  const { records } = c.var;
  const scope = await checkedBody(c, reportFields);
  const rowOf = rowMaker(records);
  // One row for each person, with managerTypeId worked out from the manager and the type that were
  // asked about.
  return c.json(
    learningOf(records, askedPeople(c, scope)).map(({ user, learning }) => ({
      ...rowOf(user),
      managerTypeId: lineOf(user, scope.managerId, scope.managerTypeId),
      ...figuresOf(learning),
    })),
  );
});

organisationReports.post(`${REPORTS}/getOrganisationReportByUDF`, async (c) => {
  const { records } = c.var;
  // fieldId is split off, so that what remains is the scope that askedPeople takes.
  const { fieldId, ...scope } = await checkedBody(c, { ...reportFields, fieldId: is.whole });
  const field = records.userDefinedFields.find((each) => each.fieldId === fieldId);
  const learners = learningOf(records, askedPeople(c, scope));
  // One row for each allowed value that somebody has chosen. A value without people becomes an
  // empty list and disappears, and people whose choice isn't among the allowed values are in no
  // row.
  return c.json(
    (field ?? refuse(404, 'No such field.')).allowedValues.flatMap(({ listItemId, listItemValue }) => {
      const own = learners.filter(({ user }) => choiceOf(user, fieldId) === listItemId);
      // The percentages divide by the counts in these figures. The moduleCount sent with them is a
      // different number, that of distinct modules: two people who take the same three modules
      // give 3.
      const figures = figuresOf(learningOfAll(own));
      return own.length
        ? {
            fieldValue: listItemValue,
            listId: listItemId,
            userCount: own.length,
            skillCount: figures.skillCount,
            moduleCount: new Set(learningOfAll(own).map(({ module }) => module.moduleId)).size,
            assesmentCount: figures.assesmentCount,
            participationPercentage: percent(figures.participationCount, figures.moduleCount),
            completionPercentage: percent(figures.completionCount, figures.moduleCount),
            passPercentage: percent(figures.passCount, figures.assesmentCount),
            averageScore: figures.averageScore,
          }
        : [];
    }),
  );
});

/** A row for each person and module. */
organisationReports.post(`${REPORTS}/GetOrganisationReportByUserForUDF`, async (c) => {
  const { records } = c.var;
  const { fieldId, fieldValue, ...scope } = await checkedBody(c, {
    ...reportFields,
    fieldId: is.whole,
    fieldValue: is.digits,
  });
  const rowOf = rowMaker(records);
  // The value arrives as digits in text and stands for the id of a list item, so "12" is compared
  // as 12.
  const people = askedPeople(c, scope).filter((user) => choiceOf(user, fieldId) === Number(fieldValue));
  return c.json(
    learningOf(records, people).flatMap(({ user, learning }) => {
      // Counted over all that the person learns and repeated in each of their rows, while the
      // other figures belong to the one module. Somebody without modules gets no row.
      const { skillCount } = figuresOf(learning);
      const row = rowOf(user);
      return learning.map((each) => ({
        ...row,
        skillCount,
        assesmentCount: each.assessments.length,
        averageScore: scoreOf(each.assessments),
        completionPercentage: each.completionLevel,
      }));
    }),
  );
});

/**
 * Asks for the same fixed form in UTC as enrolledOn is compared with below, where the order of the
 * text has to be the order of time.
 */
const isTime = (value: unknown): value is string =>
  /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/.test(String(value));

/** Every module that one of them takes. The learners are counted who were enrolled in the time asked about. */
organisationReports.post(`${REPORTS}/getOrganisationReportByModules`, async (c) => {
  const { startDate, endDate, ...scope } = await checkedBody(c, {
    ...reportFields,
    startDate: isTime,
    endDate: isTime,
  });
  const learning = learningOfAll(learningOf(c.var.records, askedPeople(c, scope)));
  // Groups the learning by module. A Map keeps the order of insertion, so modules are listed in
  // the order in which they first turn up.
  const byModule = new Map<number, Learner['learning']>();
  for (const each of learning) {
    const known = byModule.get(each.module.moduleId);
    // The list in the map is extended in place, so it needn't be set again.
    if (known) known.push(each);
    else byModule.set(each.module.moduleId, [each]);
  }
  return c.json(
    [...byModule.values()].map((all) => {
      // A group is created with its first entry, so there is one to read the module from.
      const { module } = all[0]!;
      // Both ends belong to the time. A module with no enrolment in it is still listed, with a
      // userCount of 0, because the groups were made before this filter.
      const counted = all.filter(({ enrolledOn }) => enrolledOn >= startDate && enrolledOn <= endDate);
      const { completionCount, passCount, assesmentCount } = figuresOf(counted);
      return {
        moduleId: module.moduleId,
        moduleName: module.name,
        moduleImage: module.moduleImageUrl ?? '',
        skillName: module.skillName,
        moduleType: module.moduleType,
        moocCourseProviderName: module.moocCourseProviderName,
        userCount: counted.length,
        completionCount,
        averageScore: scoreOf(assessmentsOf(counted)),
        passPercentage: Math.round(percent(passCount, assesmentCount)),
      };
    }),
  );
});
