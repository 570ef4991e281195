import { ActivityIndicator, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

import type { LiveClassToolbarProps } from '../LiveClassParts';

/** Raise a hand, speak, mend the picture, leave. */
export function LiveClassToolbar({
  showUnMuteButton,
  showMuteButton: isMicOpen,
  isOpeningMicrophone,
  disableMic,
  showReconnectIcon,
  onSendRaiseHand,
  onPublishAudio,
  onunPublishAudio,
  onReconnect,
  onExitClass,
}: LiveClassToolbarProps) {
  const { alert, microphoneText, toolbar } = texts().liveClass;

  function switchMicrophone() {
    if (!isMicOpen && disableMic)
      return showNotice({ text: alert.allMicsDisabled, color: 'HEADERCOLOR', duration: 'short' });
    if (isMicOpen) onunPublishAudio();
    else onPublishAudio();
  }

  return (
    <View style={styles.bar}>
      <RoundButton glyph={AppImages.raiseHand} label={toolbar.raiseHand} onPress={onSendRaiseHand} />
      {showUnMuteButton && (
        <RoundButton
          glyph={isMicOpen ? AppImages.micSVG : AppImages.minMuteSVG}
          label={microphoneText}
          isOn={isMicOpen}
          isBusy={isOpeningMicrophone}
          onPress={switchMicrophone}
        />
      )}
      {showReconnectIcon && (
        <RoundButton glyph={AppImages.replaySVG} label={toolbar.reconnect} onPress={onReconnect} />
      )}
      <RoundButton
        glyph={AppImages.endSession}
        label={texts().common.leaveText}
        color={Theme.ENDCLASS}
        outline={Theme.ENDCLASS}
        onPress={onExitClass}
      />
    </View>
  );
}

interface ButtonProps {
  glyph: GlyphName;
  label: string;
  color?: string;
  outline?: string;
  /** Of a switch. */
  isOn?: boolean;
  isBusy?: boolean;
  onPress: () => void;
}

function RoundButton({
  glyph,
  label,
  color = Theme.BUTTONICONCOLOR,
  outline = Theme.TOOLBARBUTTONBG,
  isOn,
  isBusy,
  onPress,
}: ButtonProps) {
  return (
    <AppTouchable
      borderLessRipple
      role={isOn === undefined ? 'button' : 'switch'}
      aria-checked={isOn}
      aria-label={label}
      aria-busy={isBusy}
      style={[styles.button, { borderColor: outline }]}
      onPress={onPress}
    >
      {isBusy ? <ActivityIndicator size="small" color={color} /> : <Glyph name={glyph} color={color} />}
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;
const SIZE = 50;

const styles = AppStyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    height: 60,
    backgroundColor: Theme.WHITE,
  },
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
