import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { Specimen } from '@/components/gallery/Specimen';
import { AppText } from '@/components/text/AppText';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { BottomSheet } from './BottomSheet';
import { BottomSheetHandle } from './BottomSheetHandle';
import { BottomSheetModal } from './BottomSheetModal';

const STORY =
  'Pull the handle up for more room, and down for less. The text scrolls at both heights. '.repeat(12);

export function SheetsGallery() {
  const [isExpanded, setIsExpanded] = useState(false);
  const modal = useRef<ModalHandle>(null);
  const story = (
    <ScrollView nestedScrollEnabled>
      <AppText style={styles.story}>{STORY}</AppText>
    </ScrollView>
  );

  return (
    <>
      <Specimen title="As a part of a page">
        <View style={styles.page}>
          <BottomSheet
            heights={[140, 300]}
            isExpanded={isExpanded}
            onExpandedChange={setIsExpanded}
            grip={
              <BottomSheetHandle
                accessibilityLabel="Resize"
                toggleSnapPoint={() => setIsExpanded(!isExpanded)}
              />
            }
          >
            {story}
          </BottomSheet>
        </View>
      </Specimen>

      <Specimen title="On a backdrop" layout="row">
        <AppButton buttonNeutral title="Open the sheet" onPress={() => modal.current?.open()} />
        <BottomSheetModal
          ref={modal}
          grip={
            <BottomSheetHandle accessibilityLabel="Close" toggleSnapPoint={() => modal.current?.close()} />
          }
        >
          {story}
        </BottomSheetModal>
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({
  page: { height: 320, justifyContent: 'flex-end', backgroundColor: CurrentTheme.Theme.PRIMARYCOLOR },
  story: { paddingHorizontal: 16, paddingBottom: 16 },
});
