import { MICRO_SERVICE_CONFIG_KEYS, type MicroServiceType } from '@/core/tables/microServiceKeys';

/** The base address of each micro-service that the last sign-in answer named. */
export const MicroServiceTypes: Partial<Record<MicroServiceType, string>> = {};

export function setMicroServiceApis(msvcConfig?: Record<string, string> | null) {
  for (const [key, type] of Object.entries(MICRO_SERVICE_CONFIG_KEYS)) {
    if (msvcConfig?.[key]) MicroServiceTypes[type] = msvcConfig[key];
    else delete MicroServiceTypes[type];
  }
}

// A bare path would reach the page's own host in a browser. Nothing answers this scheme, so the request fails.
const NO_SERVICE = 'no-such-service:';

export const getMicroServiceUrl = (base: string | undefined, path: string) => (base || NO_SERVICE) + path;
