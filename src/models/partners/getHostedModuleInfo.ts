import { AppConfig } from '@/core/AppConfig';
import { type JsonObject, objectsIn, parseObject } from '@/core/base/json';

/** Every module of a list asks, so a partner list is read only once. */
const hostedByList = new WeakMap<JsonObject[], Map<number, JsonObject>>();

/** The metadata of a partner whose courses play inside the app; none for any other. */
export function getHostedModuleInfo(partnerId: number) {
  const providers = AppConfig.getMoocProviders();
  if (!providers) return undefined;
  if (!hostedByList.has(providers)) hostedByList.set(providers, hostedAmong(providers));
  return hostedByList.get(providers)?.get(Number(partnerId));
}

function hostedAmong(providers: JsonObject[]) {
  const hosted = new Map<number, JsonObject>();
  for (const { partnerId, partnerMeta } of objectsIn(providers)) {
    const meta = parseObject(partnerMeta);
    if (meta?.isHostedModule) hosted.set(Number(partnerId), meta);
  }
  return hosted;
}
