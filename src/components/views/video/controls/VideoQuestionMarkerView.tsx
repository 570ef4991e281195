import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import type { InteractiveVideoModel } from '@/components/views/video/model/InteractiveVideoModel';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { SEEK_BAR } from './controlConstants';
import { percentOf } from './percentOf';

interface Props {
  activityDetails: InteractiveVideoModel;
  submittedCorrectAnswerQuestionIds: number[];
  totalDuration: number;
}

const SIZE = 24;

/** A pin over the track for each question, filled once it is answered. The track is drawn twice a second. */
export const VideoQuestionMarkerView = memo(function VideoQuestionMarkerView({
  activityDetails,
  submittedCorrectAnswerQuestionIds,
  totalDuration,
}: Props) {
  return activityDetails.interactiveQuestions.map(({ questionId, timeToProjectQuestion }, index) => {
    const isAnswered = submittedCorrectAnswerQuestionIds.includes(questionId);
    return (
      <View
        key={index}
        testID={isAnswered ? 'answeredMarker' : 'questionMarker'}
        style={[styles.marker, { start: percentOf(timeToProjectQuestion / 1000, totalDuration) }]}
      >
        <Glyph
          name={isAnswered ? AppImages.questionMarkerFill : AppImages.questionMarker}
          size={SIZE}
          color={brandOn(CurrentTheme.Theme.GREY9)}
        />
      </View>
    );
  });
});

const styles = StyleSheet.create({
  marker: { position: 'absolute', bottom: SEEK_BAR.TRACK_HEIGHT + 6, width: SIZE, marginStart: -SIZE / 2 },
});
