import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { MyProfileMode } from '@/core/tables/myProfileMode';
import { RouteNames } from '@/core/tables/routeNames';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';
import { IllustrationNames } from '@/theme/IllustrationNames';

import type { HeaderInput } from './Header';
import { HeaderButton } from './HeaderButton';
import type { HeaderParams } from './HeaderParams';
import { HeaderTextButton } from './HeaderTextButton';

type Input<Name extends keyof HeaderParams> = HeaderInput<HeaderParams[Name]>;

export const closeButton = (onPress?: () => void, size = 20, glyph: GlyphName = AppImages.cancelSVG) => (
  <HeaderButton glyph={glyph} size={size} label={texts().common.closeText} onPress={onPress} />
);

const shareButton = (glyph: GlyphName, size: number, onPress?: () => void, isBusy?: boolean) =>
  ApplicationConfiguration.enableShareUrl ? (
    <HeaderButton
      glyph={glyph}
      size={size}
      label={texts().share.sheetTitle}
      isBusy={isBusy}
      onPress={onPress}
    />
  ) : null;

export const moduleButtons = ({ params }: Input<'ModuleDetailsView'>) =>
  shareButton(AppImages.share, 24, params.openShareModal, params.fetchingBuzzOptionsForShare);

export const reporteeFilterButton = ({ params }: Input<'EnrollReporteesToModule'>) => (
  <HeaderButton
    glyph={AppImages.filterBox}
    size={18}
    label={texts().common.filterTitle}
    onPress={params.toggleFilter}
  />
);

export const classroomButtons = ({ params }: Input<'ClassroomModuleView'>) => (
  <>
    {shareButton(AppImages.shareFilled, 28, params.openShareModal, params.fetchingBuzzOptionsForShare)}
    {!!params.showBarcodeScanner && (
      <HeaderButton
        glyph={AppImages.qrCode}
        label={texts().module.scanQRCode}
        onPress={params.onPressBarcodeScanner}
      />
    )}
  </>
);

export const artifactButtons = ({ params }: Input<'ArtifactView'>) => (
  <>
    <HeaderButton
      glyph={params.isAlreadyRated ? AppImages.rating : AppImages.ratingUnFilled}
      size={20}
      label={texts().artifact.ratingAndCommentsTitle}
      disabled={!params.enableRating}
      onPress={params.onPressRateIcon}
    />
    {shareButton(AppImages.shareFilled, 24, params.onPressShareIcon, params.fetchingBuzzOptionsForShare)}
  </>
);

export function calendarSwitch({ params: { views, currentView, handleSwitch } }: Input<'CalendarView'>) {
  const showsList = !!views && currentView === views.LIST_VIEW;
  return (
    <HeaderButton
      glyph={showsList ? AppImages.calendarView : AppImages.listView}
      label={showsList ? texts().header.showAsCalendar : texts().header.showAsList}
      onPress={handleSwitch}
    />
  );
}

export function profileButton({ params: { mode, onPress, isUpdating } }: Input<'MyProfileView'>) {
  const canEditSomething =
    !AppConfig.getAppUser()?.disableProfileEdit() ||
    ApplicationConfiguration.isPictureOnlyEditable ||
    ApplicationConfiguration.canEditOnlyPassword;
  if (!canEditSomething || !mode) return null;

  const saves = mode === MyProfileMode.UPDATE;
  return (
    <HeaderTextButton
      title={saves ? texts().common.update : texts().common.edit}
      color={saves ? CommonStyles.updateColor.color : undefined}
      disabled={isUpdating}
      onPress={onPress}
    />
  );
}

export function teamButton({ params }: Input<'AddTeamView'>) {
  const isReady = params.canCreateTeam || params.isInEditMode;
  return (
    <HeaderTextButton
      title={params.isInEditMode ? texts().common.doneText : texts().common.createText}
      glyph={params.isInEditMode ? undefined : AppImages.addWithOutlineSVG}
      color={isReady ? CurrentTheme.Theme.SUCCESS : undefined}
      isIdle={!isReady}
      disabled={params.isTeamUpdateInProgress === true}
      onPress={params.createCallBack}
    />
  );
}

export const certificateButton = ({ params }: Input<'CreateCertificateView'>) => (
  <HeaderTextButton
    title={texts().common.saveText}
    isBusy={params.showSpinner}
    onPress={params.saveCertificate}
  />
);

/** On the points log, and on the leaderboard's tab. */
export const renderLeaderBoardRuleBookButton = (navigation: Navigator) => (
  <IllustrationRenderer
    source={IllustrationNames.ruleBook}
    width={24}
    height={24}
    accessibilityLabel={texts().leaderBoard.ruleBook}
    containerStyle={CommonStyles.topBarButtonContainer}
    onPress={() => navigateTo(navigation, RouteNames.LEADERBOARD_RULE_BOOK)}
  />
);
