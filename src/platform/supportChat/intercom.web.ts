import { supportPage } from './supportPage';

export const intercom = supportPage();
