import { LogoCircle } from '@/components/views/signin/entry/LogoCircle';

/** The organisation's logo, else the edition's. */
export const OrganizationLogo = ({ logoUrl = '' }: { logoUrl?: string }) => (
  <LogoCircle logoUrl={logoUrl} margin={30} />
);
