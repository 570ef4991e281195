import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import type { ModalHandle, ModalRef } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, commonHeaderTintColor, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration as settings } from '@/core/ApplicationConfiguration';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';
import { HeaderButton } from '@/navigation/headers/HeaderButton';
import { Piece } from '@/navigation/Piece';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { AppImages } from '@/theme/AppImages';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { EnrollNowButton } from './EnrollNowButton';
import { NotificationBell } from './NotificationBell';
import { useHeaderIconId } from './useHeaderIconId';

declare module '@/navigation/slots' {
  interface DeclaredPieces {
    /** The attendance scanner, in a modal that its host opens and closes through `ref`. */
    QrCodeAttendanceMarker: { ref: ModalRef; onOpen: () => void; onClose: () => void };
  }
}

const ALL_MODULES = {
  canDelayRender: true,
  searchText: '',
  triggerAutomaticSearch: true,
  showAllModules: true,
};

/** The buttons that the organisation wants at the end of home's header, and the bell. */
export function HomeActions({ navigation }: { navigation: Navigator }) {
  const scanner = useRef<ModalHandle>(null);
  // Its code loads with the first press.
  const [hasScanner, setHasScanner] = useState(false);
  const calendarId = useHeaderIconId('1705994282388');
  const room = useWindowDimensions().width - TOUCH_TARGET - 16;
  const { calendar, header, module: modules } = texts();
  const { requestSPOCCallBackURL, buyNowSPOCURL, publicVibeURL } = settings;

  const openPage = (url: string) =>
    navigateTo(navigation, RouteNames.CUSTOM_WEB_URL_WITH_PARAMS_VIEW, { url });
  const openScannerModal = () => scanner.current?.open();
  useEffect(() => {
    if (hasScanner) openScannerModal();
  }, [hasScanner]);

  const buttons = {
    scan: settings.shouldShowQrScannerInDashboard && (
      <HeaderButton
        glyph={AppImages.qrCode}
        label={modules.scanQRCode}
        onPress={() => (hasScanner ? openScannerModal() : setHasScanner(true))}
      />
    ),
    search: AppConfig.isExploreAvailable() && !AppConfig.getAppUser()?.isK12Segment() && (
      <HeaderButton
        glyph={AppImages.searchSVG}
        label={header.search}
        onPress={() => navigateTo(navigation, RouteNames.SEARCH_VIEW)}
      />
    ),
    allModules: settings.getShowAllModules && (
      <IllustrationRenderer
        source={IllustrationNames.allModulesView}
        width={TOUCH_TARGET}
        height={TOUCH_TARGET}
        fill={commonHeaderTintColor}
        accessibilityLabel={header.allModules}
        containerStyle={CommonStyles.topBarButtonContainer}
        onPress={() => navigateTo(navigation, RouteNames.SEARCH_VIEW, ALL_MODULES)}
      />
    ),
    callBack: !!requestSPOCCallBackURL && (
      <HeaderButton
        glyph={AppImages.callbackSVG}
        size={20}
        label={header.requestCallBack}
        onPress={() => openPage(requestSPOCCallBackURL)}
      />
    ),
    enrol: !!buyNowSPOCURL && maySell() && <EnrollNowButton onPress={() => openPage(buyNowSPOCURL)} />,
    vibe: !!publicVibeURL && (
      <HeaderButton
        glyph={AppImages.publicVibe}
        label={header.publicVibe}
        onPress={() => openPage(publicVibeURL)}
      />
    ),
    calendar: settings.getShowCalender && !AppConfig.isGizonan() && (
      <HeaderButton
        glyph={AppImages.calendarView}
        label={calendar.title}
        testID={calendarId}
        onPress={() => navigateTo(navigation, RouteNames.CALENDAR_VIEW)}
      />
    ),
    bell: <NotificationBell navigation={navigation} />,
  };

  return (
    <View style={[styles.row, { maxWidth: room }]}>
      {Object.entries(buttons).map(
        ([name, button]) =>
          button && (
            <View key={name} style={[styles.place, name !== 'enrol' && styles.givesWay]}>
              {button}
            </View>
          ),
      )}
      {hasScanner && (
        <Piece
          of="QrCodeAttendanceMarker"
          ref={scanner}
          onOpen={openScannerModal}
          onClose={() => scanner.current?.close()}
        />
      )}
    </View>
  );
}

const maySell = () => !AppConfig.IsIosInReview && !(AppConfig.isGizonan() && PlatformUtils.isAndroid());

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  place: { alignItems: 'center' },
  // All eight buttons are wider than a small phone: they move closer, so that the bell stays in sight.
  givesWay: { flexShrink: 1, minWidth: 0 },
});
