export interface Size {
  width: number;
  height: number;
}

export interface Point {
  x: number;
  y: number;
}

/** How the content lies in its box: enlarged by `scale`, with its top left corner at the point. */
export interface Zoom extends Point {
  scale: number;
}

/** The largest size of these proportions that shows whole in the box. */
export function fitInto(box: Size, { width, height }: Size): Size {
  const factor = Math.min(box.width / width, box.height / height);
  return { width: width * factor, height: height * factor };
}

function placeAlong(position: number, length: number, room: number) {
  'worklet';
  return length <= room ? (room - length) / 2 : Math.min(0, Math.max(position, room - length));
}

/** Centred where the content is smaller than the box; elsewhere no edge of it comes into the box. */
export function keptInside({ x, y, scale }: Zoom, content: Size, box: Size): Zoom {
  'worklet';
  return {
    scale,
    x: placeAlong(x, content.width * scale, box.width),
    y: placeAlong(y, content.height * scale, box.height),
  };
}

/** What is under the fingers stays under them. */
export function zoomedAbout(focus: Point, zoom: Zoom, scale: number): Zoom {
  'worklet';
  const growth = scale / zoom.scale;
  return { scale, x: focus.x - (focus.x - zoom.x) * growth, y: focus.y - (focus.y - zoom.y) * growth };
}

export function isOnContent(point: Point, { x, y, scale }: Zoom, { width, height }: Size) {
  'worklet';
  return point.x >= x && point.x <= x + width * scale && point.y >= y && point.y <= y + height * scale;
}
