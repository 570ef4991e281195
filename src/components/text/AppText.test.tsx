import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { signIn } from '@test/signIn';
import { AccessibilityInfo, StyleSheet } from 'react-native';

import { currentNotice, dismissNotice } from '@/components/notice/showNotice';
import { copyText } from '@/platform/share/clipboard';
import { openLink } from '@/platform/links/openLink';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppText, type AppTextProps, TextType } from './AppText';
import { AppTextInput } from './AppTextInput';

afterEach(dismissNotice);

test.each<[string, AppTextProps, object]>([
  ['body text', {}, { fontSize: 14, lineHeight: 19.6, fontFamily: 'NunitoSans-Regular' }],
  ['the smallest', { type: TextType.XXXSTHIN }, { fontSize: 6, fontFamily: 'NunitoSans-Regular' }],
  ['the largest', { type: TextType.XXXLSEMIBOLD }, { fontSize: 24, fontFamily: 'NunitoSans-SemiBold' }],
  [
    'an odd size',
    { type: TextType.SBOLD, oddSize: true },
    { fontSize: 11, lineHeight: 16.8, fontFamily: 'NunitoSans-Bold' },
  ],
  [
    'a style, but for its line height',
    { style: { fontSize: 30, lineHeight: 50 } },
    { fontSize: 30, lineHeight: 19.6 },
  ],
  ['a line height', { lineHeight: 24 }, { lineHeight: 24 }],
])('the measures of %s', (_, props, style) => {
  render(<AppText {...props}>Safety</AppText>);
  expect(screen.getByText('Safety')).toHaveStyle(style);
});

test.each([
  [{ inputMode: 'decimal' }, '12.5'],
  [{ keyboardType: 'number-pad' }, '12.5'],
  [{}, '١2٫٥'],
] as const)('what is typed on an Arabic keypad into a field with %j', (props, text) => {
  const onChangeText = jest.fn();
  render(<AppTextInput {...props} testID="field" onChangeText={onChangeText} />);
  fireEvent.changeText(screen.getByTestId('field'), '١2٫٥');
  expect(onChangeText).toHaveBeenCalledWith(text);
});

test.each<[AppTextProps, unknown]>([
  [{ children: '  text  ' }, 'text'],
  [{ children: '  text  ', trimSpaces: false }, '  text  '],
  [{ children: ' text ', uppercase: true }, 'TEXT'],
  [{ children: ' text ', linkify: true }, ' text '],
  [{ children: 0, uppercase: true }, '0'],
  [{ children: 7, linkify: true }, undefined],
])('%j is drawn as %j', (props, drawn) => {
  render(<AppText {...props} />);
  expect(screen.root?.children[0]).toBe(drawn);
});

test('a nested text keeps the colour of the one around it', () => {
  render(
    <AppText>
      You scored <AppText type={TextType.BOLD}>92</AppText>
    </AppText>,
  );
  expect(screen.getByText('You scored 92')).toHaveStyle({ color: CurrentTheme.Theme.TEXTCOLOR });
  expect(StyleSheet.flatten(screen.getByText('92').props.style)).not.toHaveProperty('color');
});

test.each([true, false])(
  'texts and inputs follow an organisation whose font scaling is %s',
  (allowFontScaling) => {
    signIn({ appEntitlements: { allowFontScaling } });
    render(
      <>
        <AppText>Name</AppText>
        <AppTextInput value="Asha" />
      </>,
    );
    expect(screen.getByText('Name')).toHaveProp('allowFontScaling', allowFontScaling);
    expect(screen.getByDisplayValue('Asha')).toHaveProp('allowFontScaling', allowFontScaling);
  },
);

describe('a link', () => {
  async function touch(address: string, how: string, { opens = true, copies = true } = {}) {
    jest.mocked(openLink).mockReset().mockResolvedValue(opens);
    jest.mocked(copyText).mockReset().mockResolvedValue(copies);
    render(<AppText linkify>{`see ${address} now`}</AppText>);
    await act(async () => fireEvent(screen.getByRole('link'), how));
  }

  test('opens as it is written', async () => {
    await touch('https://A.example/Path', 'press');
    expect(openLink).toHaveBeenCalledWith('https://A.example/Path');
    expect(copyText).not.toHaveBeenCalled();
  });

  test.each([
    ['it has no scheme', 'www.a.example', 'press', true],
    ['the device refuses it', 'https://a.example', 'press', false],
    ['it is held', 'https://a.example', 'longPress', true],
  ])('is copied when %s', async (_, address, how, opens) => {
    await touch(address, how, { opens });
    expect(copyText).toHaveBeenCalledWith(address);
    expect(currentNotice()?.text).toBe('Link Copied');
  });

  test('is not called copied when the clipboard refuses', async () => {
    await touch('www.a.example', 'press', { copies: false });
    expect(currentNotice()?.color).toBe('ALERT');
  });
});

test('phones are told to read out an alert and a live text, whenever it changes', () => {
  const say = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  const { rerender } = render(<AppText role="alert">Wrong code</AppText>);
  rerender(<AppText role="alert">Wrong code</AppText>);
  rerender(<AppText aria-live="polite">No code left</AppText>);
  expect(say.mock.calls.map(([text]) => text)).toEqual(['Wrong code', 'No code left']);
});
