import type { ViewStyle } from 'react-native';

import type { AppButtonProps } from '@/components/buttons/AppButton';
import { TextType } from '@/components/text/AppText';
import type { FieldLook } from '@/components/views/signin/form/LoginField';
import type { LinkLook } from '@/components/views/signin/form/LoginLink';
import { AppConfig } from '@/core/AppConfig';
import { CurrentTheme } from '@/theme/CurrentTheme';

const { Theme } = CurrentTheme;

export const GREY_FIELD = {
  titleType: TextType.BOLD,
  title: { color: Theme.TEXTCOLORFOUR },
  box: { borderRadius: 5, borderColor: Theme.GREY4, backgroundColor: Theme.PALEGREYTHREE },
  inputType: TextType.MSEMIBOLD,
  input: { color: Theme.TEXTCOLORFOUR },
} satisfies FieldLook;

export const ROUNDED_FIELD = {
  ...GREY_FIELD,
  title: { color: Theme.BLACK },
  box: { borderRadius: 10, borderColor: Theme.GREY4 },
} satisfies FieldLook;

export const RED_LINK: LinkLook = { type: TextType.NORMAL, oddSize: true, text: { color: Theme.ALERT } };

export const UNDERLINED_LINK: LinkLook = {
  type: TextType.MBOLD,
  oddSize: true,
  text: { textDecorationLine: 'underline' },
};

/** The login button of the clients' forms, in the box that each gives it. */
export const loginButtonIn = (box: ViewStyle): Partial<AppButtonProps> => ({
  textType: TextType.LSEMIBOLD,
  textStyle: { letterSpacing: 0.1 },
  numberOfLines: 0,
  containerStyle: box,
});

/** One organisation's passwords are shorter. */
export const passwordLimit = () => (AppConfig.isGuthunMIPENIR() ? 15 : 150);
