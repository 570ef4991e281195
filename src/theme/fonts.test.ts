/** The tables are built when their file loads, so each case starts the app anew. */
function start({ pixelRatio = 2, themeName = 'Tovrin' } = {}) {
  jest.resetModules();
  const { PixelRatio } = require('react-native') as typeof import('react-native');
  jest.spyOn(PixelRatio, 'get').mockReturnValue(pixelRatio);
  (require('./CurrentTheme') as typeof import('./CurrentTheme')).CurrentTheme.ThemeName(themeName);
  const { registerFont } =
    require('@/platform/text/registerFont') as typeof import('@test/platform/text/registerFont');
  return {
    ...(require('./fonts') as typeof import('./fonts')),
    ...(require('./loadFonts') as typeof import('./loadFonts')),
    registerFont,
    registered: () => registerFont.mock.calls.map(([family]) => family),
  };
}

afterEach(() => jest.useRealTimers());

test.each([
  [0.75, 12],
  [1, 14],
  [2.75, 14],
  [3, 16],
  [3.25, 14],
  [3.5, 16],
  [4, 14],
])('at a pixel ratio of %d the normal size is %d', (pixelRatio, size) => {
  expect(start({ pixelRatio }).FontSizes.NORMAL).toBe(size);
});

test.each([
  ['Tovrin', 'NunitoSans', ['Regular', 'SemiBold', 'Bold', 'Italic', 'BoldItalic']],
  ['Zujutom', 'RobotoCondensed', ['Light', 'Regular', 'Bold', 'LightItalic', 'BoldItalic']],
])('%s starts with its own faces and the icon font only', async (themeName, family, faces) => {
  const { loadStartFonts, registered, FontFamily } = start({ themeName });
  await loadStartFonts();
  expect(registered()).toEqual([...faces.map((face) => `${family}-${face}`), 'fontello']);
  expect(FontFamily.BOLD).toBe(`${family}-Bold, system-ui, sans-serif`);
});

test('a flashcard brings only the families that it asks for', async () => {
  const { loadFlashcardFonts, registered } = start();
  await loadFlashcardFonts(['LATO', 'LATO']);
  expect(registered()).toEqual(['Lato-Regular', 'Lato-Bold']);
});

test('the start outlasts a font that fails, and gives up on one that never comes', async () => {
  jest.useFakeTimers();
  const { loadStartFonts, registerFont } = start();
  registerFont.mockRejectedValueOnce(new Error('Broken file')).mockReturnValueOnce(new Promise(() => {}));
  const started = jest.fn();
  void loadStartFonts().then(started);

  await jest.advanceTimersByTimeAsync(1000);
  expect(started).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2000);
  expect(started).toHaveBeenCalled();
});
