import { Pressable, StyleSheet, Text } from 'react-native';

import type { GoogleButtonProps } from './GoogleService';

/** As large as the phones' wide button, and like it outside the edition's colours. */
export function GoogleButton({ label, onPress, style }: GoogleButtonProps) {
  return (
    <Pressable
      testID="google-sign-in"
      role="button"
      aria-label={label}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, style]}
      onPress={() => onPress()}
    >
      <Text style={styles.mark}>G</Text>
      <Text style={styles.label}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 312,
    maxWidth: '100%',
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: 12,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: '#747775',
    backgroundColor: 'white',
  },
  pressed: { backgroundColor: '#eeeeee' },
  mark: { fontSize: 20, fontWeight: '700', color: '#1a73e8' },
  label: { flexShrink: 1, fontSize: 14, fontWeight: '500', color: '#1f1f1f' },
});
