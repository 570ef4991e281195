/** Of a scrolling form: the height that shows, the whole height, and how far it is scrolled. */
export interface FormViewport {
  height: number;
  contentHeight: number;
  offset: number;
}

/** Room for the field's label above it, and for its message and a glimpse of the next one below. */
const ABOVE = 40;
const BELOW = 56;

/** Where to scroll so that a field shows: to the form's end, with its button, if the field then still does. */
export function offsetToReveal(field: { top: number; height: number }, viewport: FormViewport) {
  const end = Math.max(0, viewport.contentHeight - viewport.height);
  const farthest = Math.max(0, field.top - ABOVE);
  if (end <= farthest) return end;

  const nearest = field.top + field.height + BELOW - viewport.height;
  // Where not all fits, the label gives way before the field does.
  const fieldAtTheFoot = Math.min(nearest - BELOW, field.top);
  return Math.min(Math.max(viewport.offset, nearest), Math.max(farthest, fieldAtTheFoot), end);
}
