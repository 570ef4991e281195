/** A module's first tag in this table is its primary one. */
const moduleIdsByTag = {
  'Product knowledge basics': [129, 130, 131],
  'Product knowledge advanced': [132, 134, 135],
  'Health and safety': [101, 105, 107, 108, 109, 110, 136],
  'Customer care': [102, 111, 112, 113, 114],
  'Sales skills': [123, 124, 125, 126, 127, 128],
  'Digital tools': [116, 117, 118],
  Leadership: [138, 139, 140],
  Compliance: [101, 103, 108, 110, 115, 119, 120, 136],
  Onboarding: [106, 111, 116, 119, 121, 128, 137, 141],
  'Company news': [104, 114, 122, 132, 133],
  Communication: [102, 113, 124, 125, 139],
  'On the road': [103, 107, 121, 123, 138],
  Negotiation: [125, 126, 127],
  'Water purifiers': [129, 132, 133, 134, 137],
  'Heat pumps': [130, 136],
};

/**
 * Object.entries keeps the order in which the table is written, so moving a tag can change which
 * one is primary. Module 101 gets "Health and safety", then "Compliance". An id that stands in no
 * list gets an empty array.
 */
export const tagsOf = (moduleId: number) =>
  Object.entries(moduleIdsByTag)
    .filter(([, ids]) => ids.includes(moduleId))
    .map(([tag]) => tag);
