import { memo, useMemo } from 'react';

import { type ScrollReport, VerticalCarousel } from '@/components/views/activities/carousel/VerticalCarousel';
import { PhotoView } from '@/components/views/media/photo/PhotoView';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { ConvertedPageInfo } from '@/models/activity/DocumentActivityDetails';

interface Props {
  pages: ConvertedPageInfo[];
  defaultIndex: number;
  onIndexChanged: (index: number) => void;
  onScroll: (report: ScrollReport) => void;
}

/** A document's pages, one to a card. There may be hundreds: the header's sliding doesn't draw them again. */
export const DocumentSwiper = memo(function DocumentSwiper({
  pages,
  defaultIndex,
  onIndexChanged,
  onScroll,
}: Props) {
  const cards = useMemo(
    () =>
      pages.map((page, index) => <DocumentPage key={index} page={page} index={index} total={pages.length} />),
    [pages],
  );
  return (
    <VerticalCarousel defaultIndex={defaultIndex} onCardChanged={onIndexChanged} onScroll={onScroll}>
      {cards}
    </VerticalCarousel>
  );
});

function DocumentPage({ page, index, total }: { page: ConvertedPageInfo; index: number; total: number }) {
  const label = stringTemplateParser(texts().common.pageOfTotal, { index: index + 1, total });
  return <PhotoView isDoc fitsTallPageToWidth attachment={page} accessibilityLabel={label} />;
}
