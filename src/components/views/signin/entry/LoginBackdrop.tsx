import { useState, type PropsWithChildren, type ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { VersionLabel } from '@/components/labels/VersionLabel';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppView, AppViewTypes } from '@/components/motion/AppView';
import { AppStatusBar } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, statusBarColor } from '@/components/styles/CommonStyles';
import { AppConfig } from '@/core/AppConfig';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ClassicLoginPage } from './ClassicLoginPage';
import { LanguageVersionCorner } from './LanguageVersionCorner';
import { NewLoginPage } from './NewLoginPage';

const NEW_PAGE_EDITIONS = [
  'isNevakakCorpDilanak',
  'isTovrin',
  'isBowibuk',
  'isKrocaik',
  'isLujuhox',
  'isTovrinDev',
  'isZozure',
  'isStaging',
] as const;

const OPAQUE_BAR_EDITIONS = [
  'isHerova',
  'isKihivot',
  'isLobabitInsurance',
  'isZarumitAcademy',
  'isNotomar',
  'isNevakakCorpDilanak',
  'isGizonan',
  'isRupaler',
] as const;

/** Settled once: the predicates change when an organisation is chosen, and the page must not. */
export const useIsNewLoginPage = () => useState(() => NEW_PAGE_EDITIONS.some((name) => AppConfig[name]()))[0];

/** A page draws the corner and the foot in the colours that can be read on it, or on a ground that it gives them. */
export interface LoginPageProps extends PropsWithChildren {
  hasClientForm: boolean;
  corner: (color: string, ground?: string) => ReactNode;
  foot: (color: string, ground?: string) => ReactNode;
}

interface Props extends PropsWithChildren {
  isNewLoginPage: boolean;
  hasClientForm: boolean;
  /** The screen is signing in by itself. */
  isWaiting: boolean;
  onChangeLanguage: () => void;
}

/** What stands around every sign-in form: the edition's page, the language, the version. */
export function LoginBackdrop({
  isNewLoginPage,
  hasClientForm,
  isWaiting,
  onChangeLanguage,
  children,
}: Props) {
  const insets = useSafeAreaInsets();
  const Page = isNewLoginPage ? NewLoginPage : ClassicLoginPage;
  const hasOpaqueBar = OPAQUE_BAR_EDITIONS.some((name) => AppConfig[name]());

  const corner = (color: string, ground?: string) => (
    <LanguageVersionCorner
      color={color}
      ground={ground}
      hasOpaqueBar={hasOpaqueBar}
      onChangeLanguage={onChangeLanguage}
    />
  );
  const foot = (color: string, ground?: string) => (
    <View aria-hidden style={[styles.foot, { marginBottom: insets.bottom }]}>
      <VersionLabel style={[styles.version, { color, backgroundColor: ground }]} />
    </View>
  );

  return (
    <AppView animate type={AppViewTypes.STACK_SCREEN} style={CommonStyles.bgColor}>
      <Page hasClientForm={hasClientForm} corner={corner} foot={foot}>
        {children}
        {isWaiting && <AppLoader testID="sign-in-loader" style={styles.loader} />}
      </Page>
      {hasOpaqueBar && (
        // The system's bar has no colour of its own where the app draws from edge to edge.
        <View style={[styles.bar, { height: insets.top }]}>
          <AppStatusBar />
        </View>
      )}
    </AppView>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  foot: { alignItems: 'center', paddingVertical: 12 },
  version: { paddingHorizontal: 4, borderRadius: 8, overflow: 'hidden' },
  loader: { minHeight: 96, backgroundColor: Theme.TRANSPARENT },
  bar: { position: 'absolute', top: 0, start: 0, end: 0, backgroundColor: statusBarColor },
});
