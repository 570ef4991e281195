import { useEffect, useState } from 'react';

import { type AvProject, makeAvToken } from './avToken';
import { noteStream } from './channel/hearMessage';
import type { ClassState } from './channel/ClassState';
import type { LiveClass } from './channel/LiveClass';
import type { LiveClassAvStreamsProps, SessionUser } from './LiveClassParts';
import { LiveClassAvStreamsView } from './streams/LiveClassAvStreamsView';

interface Props extends Pick<LiveClassAvStreamsProps, 'avSessionId' | 'whiteboardArea' | 'onScreenShare'> {
  project: AvProject;
  user: SessionUser;
  liveClass: LiveClass;
  state: ClassState;
  toPage: (message: object) => void;
  onConnectionChange: (isConnected: boolean) => void;
}

/** One connection to the instructor's sound and picture, with a token of its own. */
export function ClassVideo({ project, user, liveClass, state, toPage, onConnectionChange, ...box }: Props) {
  const { avSessionId, onScreenShare } = box;
  const [avToken] = useState(() => makeAvToken(project, avSessionId, user.userName));

  // A connection that is taken away no longer tells that a shared screen has ended.
  useEffect(() => () => onScreenShare(false), [onScreenShare]);

  return (
    <LiveClassAvStreamsView
      {...box}
      avKey={project.key}
      avToken={avToken}
      user={user}
      publishStudentAudio={state.publishStudentAudio}
      publishStudentVideo={false}
      onStreamStatusUpdate={(text, code, stats) =>
        liveClass.act((before, member) => noteStream(before, member, text, code, stats))
      }
      onReceiveAVMessage={(avNotice) => liveClass.change({ avNotice })}
      onInstructorStreamDestoryed={() => liveClass.change({ publishStudentAudio: false })}
      onParticipantStreamPublish={() => liveClass.change({ isMicOpen: true })}
      onParticipantStreamDestroy={() => liveClass.change({ isMicOpen: false })}
      onSessionConnected={() => {
        onConnectionChange(true);
        // The misspelling is the page's.
        toPage({ type: 'tovrin_av_connceted', sessionId: avSessionId });
      }}
      onAVSessionDisconnected={() => {
        onConnectionChange(false);
        toPage({ type: 'tovrin_av_disconnected' });
      }}
    />
  );
}
