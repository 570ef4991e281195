import { getLinkingURL } from 'expo-linking';

/** The link that opened the app, if one did. */
export const getLaunchLink = async (): Promise<string | undefined> => getLinkingURL() ?? undefined;
