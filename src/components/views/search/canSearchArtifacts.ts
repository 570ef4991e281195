/** These qualifiers, in lower case, are known to the module search only. */
export const canSearchArtifacts = (text: string) => !/\b(program|module|type|partner|skill):/.test(text);
