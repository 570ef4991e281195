/*
 * Lets the user into a module, or pushes a selected learner into one, and answers with a JSON
 * boolean. Enrolling oneself runs through `enrol`, which settles the module's kind and an existing
 * place before `chargeFor` takes money from the wallet; the enrolment is then recorded together
 * with the price paid. A request that breaks a rule is ended by `refuse`, while a user who is
 * merely turned away gets a plain false.
 */
import type { Context } from 'hono';

import { inDays } from '../../records/dates';
import { awaitsApproval, EnrolledBy, hasSkill } from '../../records/enrolments';
import { placeIn } from '../../records/moduleAnswers';
import { ModuleTypes, newestIdOf, type Module } from '../../records/modules';
import { pushInto } from '../../records/pushedEnrolments';
import { walletSetting } from '../../records/wallet';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { moduleOf } from '../../server/lookUps';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { isOneId, requireOwnLearner } from './ownLearner';

export const enrolling = routeGroup();

enrolling.get('/api/module/enrolltoSelfPacedModule/:id', (c) =>
  c.json(enrol(c, c.req.param('id'), ModuleTypes.SELFPACED)),
);

enrolling.get('/api/module/enrolltoMoocModule/:id', (c) =>
  c.json(enrol(c, c.req.param('id'), ModuleTypes.MOOC)),
);

enrolling.post('/api/module/enrolltoLiveModule', async (c) => {
  const { moduleId, logoIdentifier, selectedLearnerIds } = await checkedBody(c, {
    moduleId: is.number,
    logoIdentifier: is.optional(is.text),
    selectedLearnerIds: is.optional(isOneId),
  });
  if (selectedLearnerIds) {
    // The arguments are worked out from left to right, so the caller's right to enrol this person
    // is settled before the module is looked up.
    pushInto(c.var.records, requireOwnLearner(c, selectedLearnerIds, moduleId), moduleOf(c, moduleId));
    return c.json(true);
  }
  if (logoIdentifier === undefined) refuse(400, 'The logoIdentifier is missing.');
  return c.json(enrol(c, moduleId, ModuleTypes.LIVE));
});

/** Whether the user is enrolled afterwards. Nobody pays twice. */
function enrol(c: Context<SandboxEnv>, id: unknown, moduleType: number) {
  const { records, user } = c.var;
  const module = moduleOf(c, id);
  if (module.moduleType !== moduleType) refuse(400, 'This module is of another kind.');
  // Must stay ahead of the charge: a repeated call ends here with the wallet untouched.
  if (placeIn(records, user, module)) return true;
  const pricePaid = chargeFor(c, module);
  // Compared with undefined, since 0 is a valid price and a free module must still be recorded.
  if (pricePaid === undefined) return false;

  records.enrolments.push({
    userId: user.userId,
    moduleId: newestIdOf(module),
    enrollmentType: EnrolledBy.SELF,
    enrolledOn: inDays(0),
    isMandatory: false,
    completionPercentage: 0,
    pricePaid,
  });
  return true;
}

/** What the user has paid to be let in. Nothing for those who are turned away. */
export function chargeFor(c: Context<SandboxEnv>, module: Module) {
  const { records, user } = c.var;
  if (module.isLockedInJourney) refuse(400, 'This module is part of a journey.', 'MODULE_LOCKED_IN_JOURNEY');
  if (!hasSkill(records, user, module.skillId)) refuse(403, "You don't have this module's skill.");

  const price = walletSetting(records).enabled ? (module.modulePrice ?? 0) : 0;
  const lacksApproval = module.needsApproval && awaitsApproval(records, user, module.moduleId);
  // A price equal to the balance passes: 50 out of 50 leaves 0. Nothing is deducted before this
  // line, so whoever is turned away keeps the balance.
  if (module.isWithdrawn || module.refusal || lacksApproval || price > user.walletBalance) return undefined;
  user.walletBalance -= price;
  return price;
}
