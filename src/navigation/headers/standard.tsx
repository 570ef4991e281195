import type { ReactNode } from 'react';

import type { LanguagePack } from '@/language/DefaultLanguagePack';
import { texts } from '@/language/texts';
import type { FromLink } from '@/models/module/moduleRoutes';
import { ScreenHeader, type ScreenHeaderProps } from '@/navigation/ScreenHeader';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { type BackRule, leave } from './backRules';
import type { Header, HeaderInput } from './Header';
import { HeaderBackButton } from './HeaderButton';

export interface StandardHeader<Params> extends Pick<ScreenHeaderProps, 'titleSize' | 'align' | 'tone'> {
  /** The title that the parameters give. It is shown as it is. */
  title?: (params: Params) => string | undefined;
  /** The title where they give none. */
  text?: (pack: LanguagePack, params: Params) => string;
  /** Stands in the title's place. */
  middle?: (params: Params) => ReactNode;
  /** One screen back unless told; `null` leaves the button out. */
  back?: BackRule<Params> | null;
  hidesBack?: (params: Params) => boolean | undefined;
  backSize?: number;
  buttons?: (screen: HeaderInput<Params>) => ReactNode;
  style?: (params: Params) => ScreenHeaderProps['style'];
}

export const platformAlign = () => (PlatformUtils.isiOS() ? 'center' : 'start');

/** The usual header: the way back, a title, and perhaps buttons. */
export function standard<Params extends object>(
  header: StandardHeader<NoInfer<Params>> = {},
): Header<Params> {
  const { title, text, middle, back = leave, hidesBack, backSize, buttons, style, ...look } = header;

  return function draw(screen) {
    const { params, ownTitle, hasScreenBelow } = screen;
    // A session that starts on a screen, as an offline one does, has nowhere to go back to.
    const leadsSomewhere = back !== leave || hasScreenBelow || (params as FromLink).isDeepLinking;
    const hasBack = back && leadsSomewhere && !hidesBack?.(params);
    const packTitle = text?.(texts(), params);

    return (
      <ScreenHeader
        title={ownTitle || title?.(params) || packTitle}
        titleSize="normal"
        align={platformAlign()}
        start={hasBack ? <HeaderBackButton size={backSize} onPress={() => back(screen)} /> : undefined}
        end={buttons?.(screen)}
        style={style?.(params)}
        {...look}
      >
        {middle?.(params)}
      </ScreenHeader>
    );
  };
}

export const LARGE = { titleSize: 'large' } as const;
export const CENTRED = { titleSize: 'extraLarge', align: 'center' } as const;

export const byTitle = ({ title }: { title?: string }) => title;
export const byHeaderTitle = ({ headerTitle }: { headerTitle?: string }) => headerTitle;
