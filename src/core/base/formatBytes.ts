const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

/** "1.5 KB". A size that isn't known counts as none. */
export function formatBytes(size: number | null | undefined, decimals = 2) {
  if (!size || size < 1) return '0 Bytes';
  const unit = Math.min(Math.floor(Math.log2(size) / 10), UNITS.length - 1);
  return `${Number((size / 1024 ** unit).toFixed(Math.max(0, decimals)))} ${UNITS[unit]}`;
}
