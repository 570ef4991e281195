import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';

/** Whether the organisation has chosen what the certificates of this kind of module look like. */
export const hasCertificateDesign = (type: number) =>
  objectsIn(AppConfig.getAppUser()?.getModuleCertificateConfiguration()).some(
    ({ moduleType, preferredCertificateDesignIds }) =>
      moduleType === type && !!preferredCertificateDesignIds?.length,
  );
