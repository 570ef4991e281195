import { AppConfig } from '@/core/AppConfig';

/** Such a client's learners see neither a status nor how many others took part. */
export const isSPOCClient = () => !!AppConfig.getAppUser()?.isSPOCClient();
