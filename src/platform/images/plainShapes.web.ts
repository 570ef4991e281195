// The browser's own elements: the library's wrappers would convert every attribute for every row.
export const Svg = 'svg';
export const Circle = 'circle';
export const Path = 'path';
