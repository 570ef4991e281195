import type { Sent } from '@/models/module/ModuleJson';

/** 0 and the empty text count as not set. */
export type BannerActionConfig = Sent<{
  moduleId: number;
  journeyId: number;
  buzzId: number;
  programId: number;
  searchString: string;
  skillId: number;
  url: string;
  mobileUrl: string;
}>;

export type LandingPageBanner = Sent<{
  bannerId: number;
  bannerOrder: number;
  mobileImageUrl: string;
  imageUrl: string;
  localeSettings: Record<string, Sent<{ mobileText: string }> | null>;
  mobileText: string;
  text: string;
  actionConfig: BannerActionConfig;
}>;
