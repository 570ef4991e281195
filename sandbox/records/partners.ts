/** Who delivers a course or a session. */
export const Providers = {
  UDEMY: 1,
  GAMELEARN: 6,
  /** Courses that the app refuses by this number alone: they play on a desktop only. */
  DESKTOP_CONTENT: 11,
  VADO: 100,
  CLASSIC_LIVE: 50000,
  ZOOM: 50001,
  LIVE_V2: 50002,
} as const;

/** The organisation's course partners. The courses of a hosted one play inside the app. */
export const partners = {
  open: { partnerId: Providers.UDEMY, partnerName: 'Udemy', isHostedModule: false },
  desktopOnly: { partnerId: Providers.GAMELEARN, partnerName: 'Gamelearn', isHostedModule: false },
  hosted: { partnerId: Providers.VADO, partnerName: 'Vado', isHostedModule: true },
};

export interface Partner {
  partnerId: number;
  partnerName: string;
  isHostedModule: boolean;
}

/** The hosted partner is on the list too: its courses open all the same. */
export const IGNORED_MODULE_TYPES = [partners.desktopOnly.partnerId, partners.hosted.partnerId].join(',');

export const partnerAnswer = ({ isHostedModule, ...partner }: Partner) => ({
  ...partner,
  partnerMeta: JSON.stringify({ isHostedModule }),
});
