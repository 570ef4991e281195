import { useState } from 'react';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppTextInput } from '@/components/text/AppTextInput';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  value: string;
  editable: boolean;
  /** What shows of the page. A higher field would have its last lines under the keyboard. */
  room: number;
  onChangeText: (text: string) => void;
}

const MIN_HEIGHT = 80;
const MARGIN = 8;

/** Grows with its text up to a limit, and then scrolls. */
export function AnswerField({ room, ...input }: Props) {
  const [hasFocus, setHasFocus] = useState(false);
  const maxHeight = Math.min(PlatformUtils.isiOS() ? 200 : 160, Math.max(TOUCH_TARGET, room - MARGIN));
  return (
    <AppTextInput
      {...input}
      multiline
      autoCorrect
      aria-label={texts().buzz.responseText}
      placeholder={texts().activity.enterYourAnswer}
      style={[
        styles.field,
        { minHeight: Math.min(MIN_HEIGHT, maxHeight), maxHeight },
        hasFocus && styles.focused,
        !input.editable && styles.resting,
      ]}
      onFocus={() => setHasFocus(true)}
      onBlur={() => setHasFocus(false)}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  field: {
    paddingHorizontal: 12,
    // iOS ignores `paddingVertical` at the top of a field of several lines.
    paddingTop: 8,
    paddingBottom: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.BORDER,
  },
  focused: { borderColor: Theme.PRIMARYCOLOR },
  resting: { borderColor: Theme.BORDER, backgroundColor: Theme.GREY6 },
});
