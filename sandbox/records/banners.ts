import { OWN_ADDRESS } from '../server/ownAddress';

type Texts = Record<'en' | 'fr' | 'in-hi' | 'ar', string>;

const banner = (bannerOrder: number, picture: string, actionConfig: object, { en, ...others }: Texts) => ({
  bannerId: 500 + bannerOrder,
  bannerOrder,
  mobileImageUrl: `${OWN_ADDRESS}/img/banners/${picture}.png`,
  mobileText: en,
  localeSettings: Object.fromEntries(
    Object.entries(others).map(([language, mobileText]) => [language, { mobileText }]),
  ),
  actionConfig,
});

/** The first is for field staff only. Asha is enrolled in the second one's module, and not in the third's. */
export const makeBanners = () => [
  banner(
    1,
    'safety-week',
    { searchString: 'safety' },
    {
      en: 'Safety week',
      fr: 'Semaine de la sécurité',
      'in-hi': 'सुरक्षा सप्ताह',
      ar: 'أسبوع السلامة',
    },
  ),
  banner(
    2,
    'clear-500',
    { moduleId: 132 },
    {
      en: 'Meet the Clear 500, live',
      fr: 'Découvrez le Clear 500 en direct',
      'in-hi': 'नया प्यूरीफ़ायर लाइव देखें',
      ar: 'تعرّف على جهاز التنقية الجديد مباشرةً',
    },
  ),
  // Made years ago, for the web application alone.
  {
    bannerId: 503,
    bannerOrder: 3,
    imageUrl: `${OWN_ADDRESS}/img/banners/heat-pumps.png`,
    text: 'Heat pumps, simply explained',
    localeSettings: null,
    actionConfig: { moduleId: 130, journeyId: 0, searchString: '' },
  },
];
