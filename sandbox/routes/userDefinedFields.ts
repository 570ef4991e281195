import { jsonList } from '../server/failures';
import { routeGroup } from '../server/routeGroup';

export const userDefinedFields = routeGroup();

userDefinedFields.post('/api/admin/getUserDefinedFieldsbyIds', async (c) => {
  const ids = await jsonList<number>(c);
  return c.json(c.var.records.userDefinedFields.filter(({ fieldId }) => ids.includes(fieldId)));
});
