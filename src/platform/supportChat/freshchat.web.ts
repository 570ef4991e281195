import { supportPage } from './supportPage';

export const freshchat = supportPage();
