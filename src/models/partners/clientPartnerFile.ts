import { AppConfig } from '@/core/AppConfig';
import { BlobPaths } from '@/core/config/assetStore';

const FILES = [
  ['isTajules', 'tovrin_tajuleshrlxp.json'],
  ['isNivinelNolojim', 'tovrin_nolojimauto.json'],
  ['isNegacox', 'tovrin_negacox.json'],
] as const;

/** The address of the tiles that this edition shows in place of the server's partners, if it has any. */
export function clientPartnerFile() {
  const file = FILES.find(([isEdition]) => AppConfig[isEdition]())?.[1];
  return file && `${BlobPaths.basePath}/appassets/collections/${file}`;
}
