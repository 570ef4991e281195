const loads = new Map<string, Promise<void>>();

// The browser's bundle gives a file as its address.
export function registerFont(family: string, file: number | string): Promise<void> {
  if (!loads.has(family)) {
    // A face stands for every weight, or the browser would thicken a bold one once more.
    const face = new FontFace(family, `url(${JSON.stringify(file)})`, { weight: '100 900' });
    document.fonts.add(face);
    loads.set(
      family,
      face.load().then(() => {}),
    );
  }
  return loads.get(family)!;
}
