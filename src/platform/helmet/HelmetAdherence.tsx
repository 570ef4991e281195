import { useImperativeHandle } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import type { HelmetAdherenceProps } from './HelmetAdherenceProps';

/** The package comes from its own firm and is not part of this project. In its place: what it would be handed. */
export function HelmetAdherence({ data, registrationKey, goBack, ref }: HelmetAdherenceProps) {
  useImperativeHandle(ref, () => ({ onBackHandler: () => goBack() }), [goBack]);

  return (
    <ScrollView testID="helmet-adherence" contentContainerStyle={styles.page}>
      <Text style={styles.value}>Helmet scanning is not part of this build.</Text>
      {Object.entries({ ...data, registrationKey }).map(([name, value]) => (
        <View key={name}>
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.value}>{value || '–'}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: {
    width: '100%',
    maxWidth: 640,
    alignSelf: 'center',
    padding: 16,
    gap: 16,
    backgroundColor: '#ffffff',
  },
  name: { fontSize: 12, color: '#62717a' },
  value: { fontSize: 16, color: '#3a4449' },
});
