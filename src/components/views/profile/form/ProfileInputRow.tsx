import { type ReactNode, type Ref, useRef, useState } from 'react';
import { Platform, type TextInput, View } from 'react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Glyph } from '@/components/images/Glyph';
import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTextInput } from '@/components/text/AppTextInput';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { InputType, type ProfileRow } from '@/components/views/profile/record/profileRows';
import { AppConfig } from '@/core/AppConfig';
import { buildSettings } from '@/core/state/buildSettings';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { accentOn, brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ChoiceSheet } from './ChoiceSheet';
import type { Refusal } from './useProfile';

interface Props {
  config: ProfileRow;
  /** The row may be edited now. */
  editState: boolean;
  /** The last save stopped here. */
  refusal?: Refusal;
  /** Given only while the row can be typed into. */
  inputRef: Ref<TextInput>;
  onChangeText: (value: string) => void;
  onSubmit: () => void;
  onChangePassword: () => void;
}

const LONGEST_TEXT = 100;

export function ProfileInputRow(props: Props) {
  const { config, refusal } = props;
  return (
    <AppView animate animation={refusal && 'shake'} duration={600} easing="ease-in-out" replay={refusal}>
      {config.type === InputType.DROPDOWN ? (
        <DropDownRow {...props} />
      ) : config.type === InputType.PASSWORD ? (
        <PasswordRow {...props} />
      ) : (
        <TextRow {...props} />
      )}
    </AppView>
  );
}

function TextRow({ config, editState, inputRef, onChangeText, onSubmit }: Props) {
  const { label, value, disabled } = config;
  const [editedText, setEditedText] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  const isEditable = editState && !disabled;
  // A saved text is like any other.
  const isChanged = editedText && isEditable;

  return (
    <Row
      label={label}
      isChanged={isChanged}
      isDisabled={disabled}
      isEditable={isEditable}
      isFocused={isFocused}
      isReadOnly={!isEditable}
    >
      {isEditable ? (
        <AppTextInput
          ref={inputRef}
          aria-label={label}
          type={isChanged ? TextType.BOLD : TextType.NORMAL}
          value={value}
          // What is longer already isn't cut.
          maxLength={Math.max(LONGEST_TEXT, value.length)}
          autoCapitalize={config.autoCapitalize ?? 'words'}
          autoCorrect={config.autoCorrect ?? true}
          keyboardType={Platform.OS === 'ios' ? config.keyboardType : 'default'}
          enterKeyHint="next"
          submitBehavior="submit"
          hitSlop={{ top: 12 }}
          selectionColor={accentOn(Theme.WHITE)}
          style={[styles.input, isChanged && styles.changed]}
          onChangeText={(text) => {
            setEditedText(true);
            onChangeText(text);
          }}
          onSubmitEditing={onSubmit}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
        />
      ) : (
        <Value>{value}</Value>
      )}
    </Row>
  );
}

/** Holds no password: it only leads to the dialogue that changes it. */
function PasswordRow({ config, editState, onChangePassword }: Props) {
  const canChangePassword = editState && !AppConfig.getAppUser()?.disablePasswordChange();
  return (
    <Row
      label={config.label}
      isDisabled={config.disabled}
      end={
        canChangePassword && (
          <AppTouchable
            borderLessRipple
            testID="changePassword"
            aria-label={`${texts().common.edit} ${config.label}`}
            style={CommonStyles.topBarButtonContainer}
            onPress={onChangePassword}
          >
            <Glyph name={AppImages.editSVG} size={24} />
          </AppTouchable>
        )
      }
    />
  );
}

function DropDownRow({ config, editState, onChangeText }: Props) {
  const { label, value, selectedValue, dropDownValues = [], disabled } = config;
  const sheet = useRef<ModalHandle>(null);

  function choose() {
    const contact = label === 'Company' && buildSettings.COMPANY_CHANGE_EMAIL;
    if (!contact) return sheet.current?.open();
    const message = `${texts().profile.alert.companyChangeMessage}\n${contact}`;
    AppAlert.show({ message, isCancelable: true });
  }

  return (
    <>
      <AppTouchable
        highlight
        disabled={!editState || disabled}
        aria-label={[label, value].filter(Boolean).join(', ')}
        onPress={choose}
      >
        <Row
          label={label}
          isDisabled={disabled}
          isEditable={editState && !disabled}
          end={editState && <Glyph name={AppImages.downArrowSVG} size={20} />}
        >
          <Value>{value}</Value>
        </Row>
      </AppTouchable>
      <ChoiceSheet
        ref={sheet}
        label={label}
        choices={dropDownValues}
        chosenId={selectedValue}
        onChoose={(id) => onChangeText(String(id))}
      />
    </>
  );
}

interface RowProps {
  label: string;
  /** The user has typed here. */
  isChanged?: boolean;
  isDisabled?: boolean;
  /** Can be typed into now. */
  isEditable?: boolean;
  isFocused?: boolean;
  /** A screen reader says label and value in one. */
  isReadOnly?: boolean;
  end?: ReactNode;
  children?: ReactNode;
}

const Row = ({
  label,
  isChanged,
  isDisabled,
  isEditable,
  isFocused,
  isReadOnly,
  end,
  children,
}: RowProps) => (
  <View
    accessible={isReadOnly}
    style={[
      styles.row,
      !children && styles.labelAlone,
      isEditable && styles.editable,
      isFocused && styles.focused,
    ]}
  >
    <View style={CommonStyles.flex}>
      <AppText
        type={isChanged ? TextType.SBOLD : TextType.SNORMAL}
        numberOfLines={1}
        style={isChanged ? styles.changed : styles.label}
      >
        {label}
      </AppText>
      <View style={isDisabled && styles.dimmed}>{children}</View>
    </View>
    {end}
  </View>
);

const Value = ({ children }: { children: string }) => <AppText style={styles.value}>{children}</AppText>;

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  row: {
    minHeight: 71,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingTop: 12,
    borderBottomWidth: 1,
    borderColor: Theme.PALEGREYTWO,
  },
  labelAlone: { paddingBottom: 12 },
  editable: { borderColor: Theme.TEXTCOLORTWO },
  focused: { borderColor: brandOn(Theme.WHITE) },
  dimmed: { opacity: 0.5 },
  label: { color: Theme.TEXTCOLORNINE },
  changed: { color: Theme.TEXTCOLORFIVE },
  // The same room for both, so that nothing moves when the editing begins.
  value: { paddingTop: 4, paddingBottom: 16 },
  input: { paddingTop: 4, paddingBottom: 16 },
});
