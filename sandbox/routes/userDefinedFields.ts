/*
 * Answers with the fields that the organisation has defined, either all in short form or the
 * chosen ones in full.
 */
import { jsonList } from '../server/failures';
import { routeGroup } from '../server/routeGroup';

export const userDefinedFields = routeGroup();

/** Those that people can be filtered by. */
userDefinedFields.get('/api/admin/getLimitedUserDefinedFieldsSummary', (c) =>
  c.json(
    c.var.records.userDefinedFields.map(({ fieldId, fieldName, allowedValues }) => ({
      fieldId,
      fieldName,
      allowedValues,
    })),
  ),
);

userDefinedFields.post('/api/admin/getUserDefinedFieldsbyIds', async (c) => {
  const ids = await jsonList<number>(c);
  // The answer keeps the order of the records, and ids that match no field are passed over.
  return c.json(c.var.records.userDefinedFields.filter(({ fieldId }) => ids.includes(fieldId)));
});
