/** Lays a page out at the device's width and keeps it from being zoomed. */
export const viewportScript = (scale: number) => `{
  const meta = document.createElement('meta');
  meta.name = 'viewport';
  meta.content = 'width=device-width, initial-scale=${scale}, maximum-scale=${scale}, user-scalable=no';
  document.head.appendChild(meta);
}`;
