import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';

import { HeaderButton } from './HeaderButton';
import type { SearchableParams } from './HeaderParams';
import { HeaderTextButton } from './HeaderTextButton';

interface OwnActions {
  /** Missing while the field is open: it needs the icon's room. */
  openSearch?: () => void;
  openFilters: () => void;
}

/** The buttons that the screen has switched on, in their order. */
export function searchableActions(params: SearchableParams, { openSearch, openFilters }: OwnActions) {
  const { header, common, filter } = texts();
  const icons = [
    {
      id: 'View-As-Icon',
      isOn: params.canShowViewAs,
      glyph: AppImages.showSVG,
      label: header.viewAs,
      onPress: params.onPressViewAs,
    },
    {
      id: 'Download-Icon',
      isOn: params.canShowDownloadIcon,
      glyph: AppImages.downloadSVG,
      label: header.download,
      onPress: params.onPressDownload,
      isBusy: params.showSpinner,
    },
    {
      id: 'Search-Icon',
      isOn: params.enableSearch && openSearch,
      glyph: AppImages.searchSVG,
      label: header.search,
      onPress: openSearch,
    },
    {
      id: 'Sort-Icon',
      isOn: params.canShowSortIcon,
      glyph: AppImages.sortIcon,
      label: filter.sortTitle,
      onPress: params.onClickSortIcon,
    },
    {
      id: 'Filter-Icon',
      isOn: params.enableFilter,
      glyph: AppImages.filter,
      label: common.filterTitle,
      onPress: openFilters,
    },
  ];

  const buttons = icons.flatMap(({ id, isOn, ...icon }) =>
    isOn ? <HeaderButton key={id} testID={id} {...icon} /> : [],
  );
  return params.iconWithLabel ? [...buttons, labelledButton(params.iconWithLabel)] : buttons;
}

function labelledButton({ icon, buttonTitle, onPress }: NonNullable<SearchableParams['iconWithLabel']>) {
  const button = { testID: icon, glyph: AppImages.endSession, onPress };
  return buttonTitle ? (
    <HeaderTextButton key={icon} title={buttonTitle} {...button} />
  ) : (
    <HeaderButton key={icon} label={texts().common.leaveText} {...button} />
  );
}
