/** The value of a JSON text that travels inside a request. Nothing if it is no JSON. */
export function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** A value's members, to be checked one by one. What is no object has none. */
export const membersOf = (value: unknown) => Object(value) as Record<string, unknown>;
