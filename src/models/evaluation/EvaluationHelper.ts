import * as looks from './evaluationLooks';
import * as listOptions from './listOptions';
import * as sorters from './sorters';

/** How lists and widgets name, draw and sort surveys, feedback and approvals. */
export const EvaluationHelper = { ...looks, ...listOptions, ...sorters, isEventDataJSONOrNot };

/** A push notification's event data comes parsed or as a text: true when it has yet to be parsed. */
function isEventDataJSONOrNot(data: unknown) {
  try {
    return typeof data === 'string' && typeof JSON.parse(data) === 'object';
  } catch {
    return false;
  }
}
