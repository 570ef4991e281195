import { useState } from 'react';
import { View } from 'react-native';

import { PIIDataProtectionInfo } from '@/components/labels/PIIDataProtectionInfo';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { SimpleTabView } from '@/components/tabs/SimpleTabView';
import type { ActivityPlayerProps } from '@/components/views/activities/ActivityPlayerProps';
import { useCarouselHeader } from '@/components/views/activities/carousel/useCarouselHeader';
import { UnderHeader } from '@/components/views/activities/chrome/UnderHeader';
import { PlayerFailedView } from '@/components/views/activities/players/playerSession/PlayerFailedView';
import { PlayerFooter } from '@/components/views/activities/players/playerSession/PlayerFooter';
import { PlayerFrame } from '@/components/views/activities/players/playerSession/PlayerFrame';
import { PlayerHeader } from '@/components/views/activities/players/playerSession/PlayerHeader';
import type { PlayerSession } from '@/components/views/activities/players/playerSession/PlayerSession';
import { usePlayerSession } from '@/components/views/activities/players/playerSession/usePlayerSession';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';

import { loadAssignment, type LoadedAssignment } from './loadAssignment';
import { AssignmentParticipantView } from './question/AssignmentParticipantView';
import { ScoreCard } from './result/ScoreCard';
import { useAssignment } from './useAssignment';

/** The same in every language, and before anything is handed in. */
const TITLE = 'Result';

/** Plays an assignment: questions that the learner answers in writing or with files, and later their grades. */
export function AssignmentActivityView(player: ActivityPlayerProps) {
  const session = usePlayerSession(player, {
    load: loadAssignment,
    isComplete: ({ activityDetails }) => activityDetails.isCompleted(),
    asksLanguageFirst: false,
    whenOffline: 'stops',
  });
  return (
    <PlayerFrame session={session}>
      {(loaded) =>
        loaded.activityDetails.assignmentQuestions.length > 0 ? (
          <OpenAssignment session={session} loaded={loaded} />
        ) : (
          <UnderHeader activityName={player.activityName} onBack={() => session.leave('onBack')}>
            <PlayerFailedView onRetry={session.reload} />
          </UnderHeader>
        )
      }
    </PlayerFrame>
  );
}

function OpenAssignment({ session, loaded }: { session: PlayerSession; loaded: LoadedAssignment }) {
  const { activityDetails } = loaded;
  const answers = useAssignment(session, loaded);
  const [questionIndex, setQuestionIndex] = useState(0);
  const { showHeader, onScroll } = useCarouselHeader(questionIndex);

  const hasScoreCard = activityDetails.isGradingAllowed() && activityDetails.checkIfGraded();
  const hasNotice =
    ApplicationConfiguration.isPrivacyControlEnabled && activityDetails.areAttachmentsPossible();
  // Over the cards it floats. With something in between it stays: the cards would change their height under the finger.
  const isHeaderFixed = hasScoreCard || hasNotice;

  const questions = (
    <View style={CommonStyles.flex}>
      {hasNotice && <PIIDataProtectionInfo containerStyle={styles.notice} />}
      <AssignmentParticipantView
        answers={answers}
        navigation={session.player.navigation}
        isBelowHeader={isHeaderFixed}
        onScroll={onScroll}
        onIndexChanged={setQuestionIndex}
      />
    </View>
  );
  const scoreCard = <ScoreCard loaded={loaded} onReattempt={session.reload} />;

  return (
    <>
      <PlayerHeader
        session={session}
        activityName={TITLE}
        show={showHeader || isHeaderFixed}
        canShowTranslate={false}
        containerStyle={isHeaderFixed && CommonStyles.relativePosition}
      />
      {hasScoreCard ? (
        <SimpleTabView
          tabsAlignCenter
          tabs={[
            { index: 0, text: texts().adaptiveJourney.scorecard, toRender: scoreCard },
            { index: 1, text: texts().activity.question_n, toRender: questions },
          ]}
        />
      ) : (
        questions
      )}
      <PlayerFooter
        // Handed in is enough to go on, also where the module waits for a passing grade.
        session={{ ...session, isCompleted: activityDetails.isCompleted() }}
        isAtEnd={questionIndex === activityDetails.assignmentQuestions.length - 1}
      />
    </>
  );
}

const styles = AppStyleSheet.create({
  notice: { marginTop: 8, marginHorizontal: 8 },
});
