import { createRef, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTextInput } from '@/components/text/AppTextInput';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppAlert } from './AppAlert';
import { AppModal } from './AppModal';
import { ConfirmationModal } from './ConfirmationModal';
import { DropDownModal } from './DropDownModal';
import { DynamicHeightModalView } from './DynamicHeightModalView';
import { InfoPopup, type InfoPopupHandle } from './InfoPopup';
import { ModalBox, type ModalRef } from './ModalBox';
import { OptionsSheet } from './OptionsSheet';
import { ThreeButtonAlertModal } from './ThreeButtonAlertModal';
import { TwoButtonConfirmModal } from './TwoButtonConfirmModal';

const EXPLANATION = 'A fire needs heat, fuel and oxygen. Take one of the three away, and it goes out. ';
const PERIODS = ['This week', 'This month', 'This quarter', 'Since the beginning of the last financial year'];
const YEARS = Array.from({ length: 30 }, (_, index) => String(2000 + index));

const leaveQuiz = () =>
  AppAlert.show({
    title: 'Leave the quiz?',
    message: 'Your answers so far are saved. You can continue later.',
    positiveText: 'Leave',
    negativeText: 'Stay',
    isCancelable: true,
  });

const longAlert = () =>
  AppAlert.show({
    title: 'Datenschutzgrundverordnung und Nutzungsbedingungen',
    message: EXPLANATION.repeat(16),
    positiveText: 'Bedingungen akzeptieren',
    negativeText: 'Ablehnen und abmelden',
    neutralText: 'Später erinnern',
  });

const twoAlerts = () => {
  AppAlert.show({ message: 'Your session has timed out.' });
  AppAlert.show({ message: 'This one waited for its turn.' });
};

export function DialogsGallery() {
  return (
    <>
      <Specimen title="AppAlert" layout="row">
        <AppButton buttonNeutral title="Alert" onPress={leaveQuiz} />
        <AppButton buttonNeutral title="Long alert" onPress={longAlert} />
        <AppButton buttonNeutral title="Two alerts" onPress={twoAlerts} />
      </Specimen>

      <Specimen title="ModalBox and AppModal" layout="row">
        {(['center', 'bottom', 'fullScreen'] as const).map((position) => (
          <Opener key={position} title={position}>
            {(ref, close) => (
              <ModalBox ref={ref} position={position} swipeToClose={position !== 'fullScreen'}>
                <Note onDone={close} />
              </ModalBox>
            )}
          </Opener>
        ))}
        <Opener title="OptionsSheet">
          {(ref) => (
            <OptionsSheet
              ref={ref}
              title="Fire Safety"
              options={[{ label: 'Leave the quiz', glyph: 'cancel', onChoose: leaveQuiz }]}
            />
          )}
        </Opener>
        <Opener title="AppModal">
          {(ref, close) => (
            <AppModal ref={ref}>
              <Note onDone={close} />
            </AppModal>
          )}
        </Opener>
      </Specimen>

      <Specimen title="Choices and sheets" layout="row">
        <Choice title="Drop-down" options={PERIODS} first={1} />
        <Choice title="Long drop-down" options={YEARS} first={24} />
        {[2, 16].map((length) => (
          <Opener key={length} title={length > 2 ? 'Long sheet' : 'Sheet'}>
            {(ref) => (
              <DynamicHeightModalView ref={ref}>
                <AppText style={styles.sheetText}>{EXPLANATION.repeat(length)}</AppText>
              </DynamicHeightModalView>
            )}
          </Opener>
        ))}
      </Specimen>

      <Specimen title="Confirmations" layout="row">
        <Info />
        <Opener title="Two buttons">
          {(ref, close) => (
            <TwoButtonConfirmModal
              ref={ref}
              title="Enrol in this journey?"
              description="“First steps as a manager” will be added to your journeys."
              negativeButtonTitle="Cancel"
              positiveButtonTitle="Enrol"
              negativeOnPress={close}
              positiveOnPress={close}
            />
          )}
        </Opener>
        <Opener title="Three buttons">
          {(ref) => (
            <ThreeButtonAlertModal
              ref={ref}
              title="Raise your hand?"
              message="The trainer will see that you have a question."
              neutralText="Later"
            />
          )}
        </Opener>
        <Opener title="Confirmation">
          {(ref, close) => (
            <ConfirmationModal
              ref={ref}
              showClose
              title="Delete confirmation"
              message="Are you sure you want to delete this file?"
              cancelButtonText="Cancel"
              submitButtonText="Delete"
              onCancel={close}
              onSubmit={close}
            />
          )}
        </Opener>
      </Specimen>
    </>
  );
}

function Opener({
  title,
  children,
}: {
  title: string;
  children: (ref: ModalRef, close: () => void) => ReactNode;
}) {
  const [modal] = useState<ModalRef>(createRef);
  return (
    <>
      <AppButton buttonNeutral title={title} onPress={() => modal.current?.open()} />
      {children(modal, () => modal.current?.close())}
    </>
  );
}

function Choice({ title, options, first }: { title: string; options: string[]; first: number }) {
  const [chosen, setChosen] = useState(first);
  return (
    <Opener title={title}>
      {(ref, close) => (
        <DropDownModal
          ref={ref}
          data={options.map((display, id) => ({ id, display }))}
          activeId={chosen}
          onItemSelect={({ id }) => {
            setChosen(id);
            close();
          }}
        />
      )}
    </Opener>
  );
}

function Info() {
  const [popup] = useState(createRef<InfoPopupHandle>);
  return (
    <>
      <AppButton buttonNeutral title="InfoPopup" onPress={() => popup.current?.openPopup()} />
      <InfoPopup
        ref={popup}
        renderCloseButton
        textHeading="Only on the web"
        svg="noAssessment"
        textTitle1="This assessment needs a larger screen."
        textTitle2="Please take it at your desk."
        buttonTitle="Ok"
      />
    </>
  );
}

function Note({ onDone }: { onDone: () => void }) {
  return (
    <View style={styles.note}>
      <AppText type={TextType.LSEMIBOLD}>A note for your manager</AppText>
      <AppTextInput placeholder="Why do you want to join?" style={styles.field} />
      <AppButton buttonNeutral title="Done" onPress={onDone} />
    </View>
  );
}

const styles = StyleSheet.create({
  note: { padding: 24, gap: 16 },
  field: {
    height: 44,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: CurrentTheme.Theme.INPUT_BOX_BACKGROUND,
  },
  sheetText: { paddingHorizontal: 24, paddingBottom: 24 },
});
