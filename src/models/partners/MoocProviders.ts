import { BlobPaths } from '@/core/config/assetStore';
import { Partners } from '@/core/tables/partners';

const ProviderNames = {
  UDEMY: 'Udemy',
  HMM: 'HMM',
  CULTUREWIZARD: 'Culture Wizard',
  BIGTHINK: 'Big Think',
  ROSETTASTONE: 'Rosetta Stone',
  GAMELEARN: 'Gamelearn',
  EDX: 'EDX',
  GETABSTRACT: 'GETABSTACT',
  HMMSPARK: 'HMM SPARK',
  VADO: 'VADO',
} as const;

/** Keys of `AppImages`. */
const PartnerLogos = {
  UDEMY: 'udemy',
  HMM: 'hmm',
  CULTUREWIZARD: 'cultureWizard',
  BIGTHINK: 'bigThink',
  ROSETTASTONE: 'rosetta',
  GAMELEARN: 'gamelearn',
  EDX: 'edx',
  GETABSTRACT: 'getabstract',
  HMMSPARK: 'hmmspark',
  VADO: 'vado',
} as const;

const largeLogo = (file: string) => `${BlobPaths.basePath}/ModuleCourseTypes/LearningPartners/${file}`;

const LearningPartnerLogos = {
  UDEMY: largeLogo('Learning-Partners-Udemy.png'),
  HMM: largeLogo('Learning-Partners-Harvard-M-M.png'),
  CULTUREWIZARD: largeLogo('Learning-Partners-Culture-Wizard.png'),
  ROSETTASTONE: largeLogo('Learning-Partners-Rosetta-Stone.png'),
  GAMELEARN: largeLogo('Learning-Partners-Gamelearn.png'),
  GETABSTRACT: largeLogo('Learning-Partners-GetAbstract.png'),
  HMMSPARK: largeLogo('Learning-Partners-Harvard-Spark.png'),
  VADO: largeLogo('Learning-Partners-Vado.png'),
  EDX: largeLogo('smm/Learning-Partners-EdX.png'),
};

/** The outside course and meeting providers. Only some of them have a name and a logo in the app. */
export const MoocProviders = { Partners, ProviderNames, PartnerLogos, LearningPartnerLogos };

const SHOWN_ON_MODULES = [
  'UDEMY',
  'HMM',
  'CULTUREWIZARD',
  'BIGTHINK',
  'ROSETTASTONE',
  'GAMELEARN',
  'EDX',
] as const;

export function getMOOCPartnerIdLogo(partnerId: number) {
  const partner = SHOWN_ON_MODULES.find((name) => Partners[name] === partnerId);
  return partner && PartnerLogos[partner];
}
