/** Only `bool` changes what a lookup returns; the other kinds hand the stored value through. */
export const ApplicationSettingValueType = { bool: 1, string: 2, object: 3, array: 4, number: 5 } as const;
export type ApplicationSettingValueType =
  (typeof ApplicationSettingValueType)[keyof typeof ApplicationSettingValueType];

interface Lookup {
  configuration: unknown;
  /** Members joined by ".". */
  key: string;
  /** Stands in for a missing member, but not for one that is null. */
  defaultValue?: unknown;
  typeOfValue?: ApplicationSettingValueType;
  /** Makes a `bool` lookup ask whether the list or text holds this. */
  searchValue?: string;
}

export function isApplicationConfigurationApplicable({
  configuration,
  key,
  defaultValue = false,
  typeOfValue = ApplicationSettingValueType.bool,
  searchValue,
}: Lookup): unknown {
  const stored = key.split('.').reduce(memberOf, configuration);
  const value = stored === undefined ? defaultValue : stored;
  if (typeOfValue !== ApplicationSettingValueType.bool) return value;
  if (searchValue === undefined) return value === true;
  return (Array.isArray(value) || typeof value === 'string') && value.includes(searchValue);
}

const memberOf = (parent: unknown, name: string) =>
  typeof parent === 'object' && parent !== null ? (parent as Record<string, unknown>)[name] : undefined;
