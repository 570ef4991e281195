import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { TextArea } from '@/components/text/TextArea';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

interface Props {
  value: string;
  editable: boolean;
  /** What shows of the page. A higher field would have its last lines under the keyboard. */
  room: number;
  onChangeText: (text: string) => void;
}

const MIN_HEIGHT = 80;
const MARGIN = 8;

export function AnswerField({ room, ...input }: Props) {
  const maxHeight = Math.min(PlatformUtils.isiOS() ? 200 : 160, Math.max(TOUCH_TARGET, room - MARGIN));
  return (
    <TextArea
      {...input}
      aria-label={texts().buzz.responseText}
      placeholder={texts().activity.enterYourAnswer}
      style={{ minHeight: Math.min(MIN_HEIGHT, maxHeight), maxHeight }}
    />
  );
}
