import type { editions } from '@/core/config/editions';

import type { LanguageCode } from './LanguageKey';

interface ClientLanguageRow {
  /** The row applies when one of these holds. */
  clients: (keyof typeof editions)[];
  languages: LanguageCode[];
}

const indianLanguages: LanguageCode[] = [
  'in-tl',
  'in-mr',
  'in-hi',
  'in-tel',
  'in-gj',
  'in-mal',
  'in-ka',
  'in-ben',
  'in-oa',
  'as',
  'pa',
];

/** What client editions offer beside English, in the order shown. An edition without a row offers all. */
export const clientLanguages: ClientLanguageRow[] = [
  { clients: ['isCubalum'], languages: ['pt', 'fr'] },
  { clients: ['isBimevim'], languages: ['bh-ind', 'km'] },
  { clients: ['isLobabitInsurance'], languages: ['bh-ind', 'th', 'vi', 'jp'] },
  { clients: ['isLogarem'], languages: ['ch'] },
  {
    clients: ['isBimevimIndo', 'isWuvenek', 'isNebejesmining', 'isGodila', 'isSebuwil'],
    languages: ['bh-ind'],
  },
  {
    clients: [
      'isCazumex',
      'isPezapar',
      'isLedusol',
      'isMigoval',
      'isCiwuwin',
      'isKulefum',
      'isCowikek',
      'isKogutel',
      'isLuvuhok',
      'isNecifox',
      'isGepifot',
      'isNusipis',
      'isSujawon',
      'isKefosis',
      'isCodiarMenaLxp',
      'isCodiarMena',
      'isCideim',
    ],
    languages: ['ar'],
  },
  {
    clients: ['isRupaler', 'isTiposavDealership', 'isPRUGRIL', 'isVorides', 'isKihivot', 'isWopicoCsr'],
    languages: ['en-us', ...indianLanguages],
  },
  { clients: ['isNivinel', 'isNivinelKrulis'], languages: ['en-us', ...indianLanguages, 'pt', 'fr'] },
  { clients: ['isHecamokWineYards'], languages: ['in-mr', 'in-hi'] },
  {
    clients: ['isRupalerEU'],
    languages: [
      'en-us',
      'fr',
      'pt',
      'es',
      'it',
      'tr',
      'nl',
      'de',
      'bg',
      'ro',
      'el',
      'hu',
      'ru',
      'pl',
      'pt-br',
      'ar',
      'uz',
    ],
  },
  { clients: ['isRoniwil'], languages: ['th'] },
  {
    clients: [
      'isBimevimBrunei',
      'isBimevimBruneiUat',
      'isBimevimBruneiIntune',
      'isNelegut',
      'isDohefe',
      'isDohefeProd',
      'isBihosiTiposav',
      'isTegisit',
    ],
    languages: ['en'],
  },
  { clients: ['isLaverav'], languages: ['in-hi'] },
];
