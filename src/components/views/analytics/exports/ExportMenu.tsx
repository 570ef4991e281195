import { type RefObject, useRef } from 'react';

import { DropDownModal } from '@/components/dialogs/DropDownModal';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { texts } from '@/language/texts';

interface Props {
  menu: RefObject<ModalHandle | null>;
  /** The list on screen, as a table. */
  onExportTable: () => void;
  /** Everything about everyone under the manager. Without it the menu doesn't offer it. */
  onExportDetails?: () => void;
}

/** What the header's download button offers. */
export function ExportMenu({ menu, onExportTable, onExportDetails }: Props) {
  const chosen = useRef<() => void>(undefined);
  const { exportToExcel, exportDetailedReports } = texts().peopleAnalytics;
  const options = [
    { id: 1, display: exportToExcel, choose: onExportTable },
    ...(onExportDetails ? [{ id: 2, display: exportDetailedReports, choose: onExportDetails }] : []),
  ];

  return (
    <DropDownModal
      ref={menu}
      data={options}
      accessibilityLabel={texts().header.download}
      onItemSelect={({ choose }) => {
        chosen.current = choose;
        menu.current?.close();
      }}
      // Not before: iOS shows neither the permission nor the file while a dialogue is closing.
      onClosed={() => {
        chosen.current?.();
        chosen.current = undefined;
      }}
    />
  );
}
