import { artifactAnswer } from '../../artifacts/artifactAnswer';
import { partnerLogoUrl } from '../../records/addresses';
import { collectionAnswer } from '../../records/collections';
import { visitedArtifacts } from '../../records/learnerFigures';
import { Providers, partners } from '../../records/partners';
import { requireToken } from '../../server/access';
import { checkedQuery, FLAG, WHOLE } from '../../server/checkedQuery';
import { requireNamedSelf } from '../../server/ownData';
import { pageOf } from '../../server/paging';
import { routeGroup } from '../../server/routeGroup';

export const widgets = routeGroup();

/** A module that doesn't exist is left out. */
widgets.get('/api/module/checkUserEnrollmentToModules', (c) => {
  const { records, user } = c.var;
  const ids = JSON.parse(
    checkedQuery(c, { moduleIds: /^\[([1-9]\d*(,[1-9]\d*)*)?\]$/ }).moduleIds,
  ) as number[];
  const asked = records.modules.filter(({ moduleId }) => ids.includes(moduleId));
  return c.json(
    asked.map((module) => ({
      moduleId: module.moduleId,
      moduleType: module.moduleType,
      name: module.name,
      isEnrolled: records.enrolments.some(
        ({ moduleId, userId }) => moduleId === module.moduleId && userId === user.userId,
      ),
      lessonId: module.lessonId,
      isExternalProvider: module.metaInformation.moduleCourseType === Providers.ZOOM,
      moduleImageUrl: module.moduleImageUrl,
      enrollmentUrl: module.enrollmentUrl,
      moocCourseProviderName: module.moocCourseProviderName,
      moocPartnerId: module.moocPartnerId,
    })),
  );
});

widgets.get('/api/artifacts/inprogress', (c) => {
  const { limit, skip, getTotalCount } = checkedQuery(c, { limit: WHOLE, skip: WHOLE, getTotalCount: FLAG });
  const { records, user } = c.var;
  const begun = visitedArtifacts(records, user, false).map((each) => artifactAnswer(records, user, each));
  return c.json({
    results: pageOf(begun, { limit, offset: skip }),
    ...(getTotalCount === 'true' && { totalCount: begun.length }),
  });
});

/** The hosted partner gathers the courses of others, so search finds them by its number. */
widgets.get('/api/analytics/getLearningPartners', (c) => {
  // The explore view asks without saying which search it has.
  if (c.req.query('isUserOnNewSearch') !== undefined)
    checkedQuery(c, { isUserOnNewSearch: /^(true|false|)$/ });
  return c.json(
    Object.values(partners).map(({ partnerId, partnerName, isHostedModule }) => ({
      partnerId,
      partnerName,
      partnerCaption: captions[partnerId],
      partnerKeyword: partnerName,
      imageUrl: partnerLogoUrl(partnerName),
      moduleCount: c.var.records.modules.filter(({ moocPartnerId }) => moocPartnerId === partnerId).length,
      searchFilter: JSON.stringify({ fieldName: isHostedModule ? 'aggregator_id' : 'provider_name' }),
    })),
  );
});

const captions: Record<number, string> = {
  [Providers.UDEMY]: 'Video courses on tools and business',
  [Providers.GAMELEARN]: 'Practise negotiating in a game',
  [Providers.VADO]: 'Short lessons to use on the job',
};

widgets.get('/collections/api/coursecollections/user', requireToken, (c) => {
  requireNamedSelf(c, 'dbPointer');
  return c.json(
    c.var.records.courseCollections.map((collection) => collectionAnswer(c.var.user, collection)),
  );
});
