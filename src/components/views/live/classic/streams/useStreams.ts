import { useEffect, useRef, useState } from 'react';

import { showNotice } from '@/components/notice/showNotice';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { LiveStream, LiveVideoEvent } from '@/platform/liveVideo/LiveVideoProps';

import { type AvStats, type LiveClassAvStreamsProps, noTraffic } from '../LiveClassParts';
import { getStudentObject, kindOf, noticeOf, ofKind } from './streamRules';

/** Those who watch the class for the organisation get these words, and their numbers. */
const Statuses = {
  connecting: ['Connecting', 0],
  receiving: ['Receiving', 1],
  paused: ['Video disabled because of quality issues...', 1],
  notReceiving: ['Not Receiving', 2],
} as const;

type Host = Pick<LiveClassAvStreamsProps, `on${string}` & keyof LiveClassAvStreamsProps>;

/** The class's streams, and what their coming and going means to the screen around them. */
export function useStreams(host: Host) {
  const [streams, setStreams] = useState<LiveStream[]>([]);
  const [waitingText, setWaitingText] = useState<string | undefined>(texts().loadingMask.fetchingAV);
  // Several events can come before the next drawing.
  const latest = useRef(streams);
  const stats = useRef<AvStats>(undefined);

  const keep = (kept: LiveStream[]) => setStreams((latest.current = kept));
  function report(status: keyof typeof Statuses) {
    const [text, code] = Statuses[status];
    host.onStreamStatusUpdate(text, code, (stats.current ??= noTraffic()));
  }
  const tellNotice = () => {
    const notice = noticeOf(latest.current);
    host.onReceiveAVMessage(notice ? texts().liveClass.streams[notice] : '');
  };

  const reportOnce = useRef(report);
  useEffect(() => reportOnce.current('connecting'), []);

  function add(stream: LiveStream) {
    keep([...latest.current.filter(({ streamId }) => streamId !== stream.streamId), stream]);
    const kind = kindOf(stream);
    if (kind === 'participantCamera' && stream.hasAudio) announceSpeaker(stream, 'hasStartedSpeaking');
    if (kind === 'instructorScreen') host.onScreenShare(true);
    if (kind === 'instructorScreen' || kind === 'instructorCamera') tellNotice();
    report('receiving');
  }

  function remove({ streamId }: LiveStream) {
    const stream = latest.current.find((each) => each.streamId === streamId);
    if (!stream) return;
    keep(latest.current.filter((each) => each !== stream));
    const kind = kindOf(stream);
    if (kind === 'participantCamera' && stream.hasAudio) announceSpeaker(stream, 'hasStoppedSpeaking');
    if (kind === 'instructorScreen' && !ofKind(latest.current, kind)) host.onScreenShare(false);
    // After a drop she can be back before her old stream ends.
    if (kind === 'instructorCamera' && !ofKind(latest.current, kind)) {
      host.onInstructorStreamDestoryed();
      report('notReceiving');
    }
    if (kind === 'instructorScreen' || kind === 'instructorCamera') tellNotice();
  }

  function change(stream: LiveStream) {
    keep(latest.current.map((each) => (each.streamId === stream.streamId ? stream : each)));
    if (kindOf(stream) === 'instructorCamera') tellNotice();
  }

  function hear(event: LiveVideoEvent) {
    switch (event.type) {
      case 'connected':
        return host.onSessionConnected();
      case 'disconnected':
        setWaitingText(texts().liveClass.streams.reconnecting);
        return host.onAVSessionDisconnected();
      case 'streamCreated':
        return add(event.stream);
      case 'streamDestroyed':
        return remove(event.stream);
      case 'streamChanged':
        return change(event.stream);
      case 'receiving':
        return setWaitingText(undefined);
      case 'published':
        setWaitingText(undefined);
        return host.onParticipantStreamPublish();
      case 'unpublished':
        setWaitingText(undefined);
        return host.onParticipantStreamDestroy();
      case 'traffic':
        stats.current = withTraffic(stats.current ?? noTraffic(), event);
        return;
      case 'videoPaused':
        return report('paused');
      case 'videoResumed':
        return report('receiving');
    }
  }

  return { streams, waitingText, hear };
}

const withTraffic = (
  stats: AvStats,
  { kind, bytes, packetsLost }: LiveVideoEvent & { type: 'traffic' },
): AvStats =>
  kind === 'audio'
    ? { ...stats, audioBitRate: bytes, audioPacketLossRatio: packetsLost }
    : {
        ...stats,
        videoBitRate: bytes,
        videoPacketLossRatio: packetsLost,
        lastUpdated: new Date().toUTCString(),
      };

function announceSpeaker({ name }: LiveStream, change: 'hasStartedSpeaking' | 'hasStoppedSpeaking') {
  const text = stringTemplateParser(texts().liveClass.streams[change], {
    name: getStudentObject(name).displayName,
  });
  showNotice({ text, color: 'HEADERCOLOR', duration: 'short' });
}
