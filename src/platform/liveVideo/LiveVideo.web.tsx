import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react';

import { joinRoom, type Room } from './joinRoom.web';
import type { LiveVideoProps, Reception } from './LiveVideoProps';

const TRAFFIC_EVERY_MS = 5000;

/** The sound and picture of one session, for as long as it is mounted. It fills its parent. */
export function LiveVideo({ sessionId, brokerUrl, receptions, published, onEvent }: LiveVideoProps) {
  const [room, setRoom] = useState<Room>();
  const report = useEffectEvent(onEvent);

  useEffect(() => {
    if (!brokerUrl) return;
    const joined = joinRoom(brokerUrl, sessionId, (event) => {
      if (event.type === 'connected') setRoom(joined);
      report(event);
    });
    const timer = setInterval(async () => {
      for (const kind of ['audio', 'video'] as const)
        report({ type: 'traffic', kind, ...(await joined.traffic(kind)) });
    }, TRAFFIC_EVERY_MS);
    return () => {
      clearInterval(timer);
      joined.leave();
    };
  }, [brokerUrl, sessionId]);

  const { name, withVideo } = published ?? {};
  useEffect(() => {
    if (!room || name === undefined) return;
    const opening = navigator.mediaDevices.getUserMedia({ audio: true, video: withVideo });
    let isWanted = true;
    opening.then(
      (media) => {
        if (!isWanted) return;
        room.send(name, media);
        report({ type: 'published' });
      },
      () => report({ type: 'unpublished' }),
    );
    return () => {
      isWanted = false;
      room.stopSending();
      opening.then(
        (media) => media.getTracks().forEach((track) => track.stop()),
        () => {},
      );
      report({ type: 'unpublished' });
    };
  }, [room, name, withVideo]);

  return room
    ? Object.entries(receptions).map(([streamId, reception]) => (
        <Stream
          key={streamId}
          room={room}
          streamId={streamId}
          reception={reception}
          onReceiving={() => onEvent({ type: 'receiving' })}
        />
      ))
    : null;
}

interface StreamProps {
  room: Room;
  streamId: string;
  reception: Reception;
  onReceiving: () => void;
}

function Stream({ room, streamId, reception: { withVideo, look }, onReceiving }: StreamProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [media, setMedia] = useState<MediaStream>();
  const reportReceiving = useEffectEvent(onReceiving);

  useEffect(() => room.receive(streamId, setMedia), [room, streamId]);
  useEffect(() => {
    if (!media || !video.current) return;
    video.current.srcObject = media;
    reportReceiving();
  }, [media]);
  useEffect(
    () => media?.getVideoTracks().forEach((track) => (track.enabled = withVideo)),
    [media, withVideo],
  );

  return (
    <video
      ref={video}
      autoPlay
      playsInline
      style={look === 'unseen' ? UNSEEN : { ...FILLING, objectFit: look }}
    />
  );
}

const FILLING: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' };
const UNSEEN: CSSProperties = { position: 'absolute', width: 1, height: 1, opacity: 0 };
