import * as native from '@shopify/flash-list/dist/recyclerview/utils/measureLayout';

// For FlashList in the browser, in place of its own (see metro.config.js). A covered page has no layout there, and a
// list that measured itself then would forget how far somebody has read.

type Measure = (view: Element, ...reference: unknown[]) => object;

const { areDimensionsEqual, areDimensionsNotEqual, roundOffPixel, ...measures } = native;
const library = measures as unknown as Record<keyof typeof measures, Measure>;

function keepLast(measure: Measure): Measure {
  const sizes = new WeakMap<Element, object>();
  return (view, ...reference) => {
    const last = sizes.get(view);
    if (last && view.getClientRects().length === 0) return last;
    const size = measure(view, ...reference);
    sizes.set(view, size);
    return size;
  };
}

export { areDimensionsEqual, areDimensionsNotEqual, roundOffPixel };
export const measureParentSize = keepLast(library.measureParentSize);
export const measureFirstChildLayout = keepLast(library.measureFirstChildLayout);
export const measureItemLayout = keepLast(library.measureItemLayout);
