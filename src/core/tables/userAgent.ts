/** How the app names itself to the organisation's servers. */
export const USER_AGENT = 'TovrinApp';
