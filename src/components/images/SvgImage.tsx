import { IllustrationRenderer, type IllustrationRendererProps } from '@/illustrations/IllustrationRenderer';

export interface SvgImageProps extends IllustrationRendererProps {
  /** Drawings at an address are not supported: with this, nothing is drawn, not even the container. */
  isSVGUri?: boolean;
}

/** One of the app's drawings: `<SvgImage source={IllustrationNames.pugVIEW} width={150} height={150} />`. */
export function SvgImage({ isSVGUri, ...drawing }: SvgImageProps) {
  return isSVGUri ? null : <IllustrationRenderer {...drawing} />;
}
