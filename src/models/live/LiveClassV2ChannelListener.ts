import { isObject, type JsonObject, objectsIn } from '@/core/base/json';
import { EventBus } from '@/core/state/EventBus';
import { EntityType, SocketOperations } from '@/core/tables/liveCodes';
import { Partners } from '@/core/tables/partners';

import { isSessionId } from './isSessionId';
import type { SessionChange } from './LiveClassChannelClient';
import { LiveClassV1ChannelListener } from './LiveClassV1ChannelListener';
import type { LiveSessionConfig } from './LiveSessionConfig';

interface ProviderSession {
  /** Also the name of the session's channel. */
  sessionId: string;
  entityType?: number;
  sessionName?: string;
}

/** Also follows the newer provider, where each upcoming session has a channel of its own. */
export class LiveClassV2ChannelListener extends LiveClassV1ChannelListener {
  private readonly upcomingSessions: string[];

  constructor(configuration: LiveSessionConfig, dbPointer: string) {
    super(configuration, dbPointer);
    const provider = objectsIn(configuration.upcomingSessions).findLast(
      ({ providerId }) => providerId === Partners.TOVRIN_LIVE_V2,
    );
    this.upcomingSessions = provider?.upcomingSessionIds?.filter(Boolean) ?? [];
    if (this.upcomingSessions.length) this.channels.subscribe(this.upcomingSessions);
    void this.refreshPondrelSession();
  }

  /** Announces the first session that began before the app was listening. */
  async refreshPondrelSession() {
    const [first] = await this.getOnGoingLiveSessions().catch(() => []);
    if (first && !this.isStopped) this.followProviderSession('liveClass:started', first);
  }

  /** A session is running while an instructor is on its channel. */
  async getOnGoingLiveSessions(): Promise<ProviderSession[]> {
    if (!this.upcomingSessions.length) return [];
    const occupants = await this.channels.hereNow(this.upcomingSessions);
    return occupants.flatMap(({ channel, state }) => {
      if (!isObject(state) || !state.isInstructor) return [];
      const { entityType, sessionName } = state as Partial<ProviderSession>;
      return { sessionId: channel, entityType, sessionName };
    });
  }

  protected override parseMessage(message: JsonObject) {
    super.parseMessage(message);
    const { action, message: session } = message as { action?: number; message?: ProviderSession };
    if (!session?.sessionId || !isSessionId(session.sessionId)) return;
    if (action === SocketOperations.JOIN_SESSION_V2) this.followProviderSession('liveClass:started', session);
    if (action === SocketOperations.END_SESSION_V2) this.followProviderSession('liveClass:ended', session);
  }

  private followProviderSession(
    change: SessionChange,
    { sessionId, entityType, sessionName }: ProviderSession,
  ) {
    if (entityType !== EntityType.ILT) {
      const path = `api/livemodule/getModuleIdFromProviderSessionId?sessionId=${encodeURIComponent(sessionId)}`;
      return void this.announceModule(change, path);
    }
    const classroom = {
      liveSessionId: sessionId,
      entityType,
      isCorporate: true,
      sessionName,
      isLiveV2: true,
    };
    if (change === 'liveClass:started') return this.announce(change, classroom);
    // Those who hear of a classroom's end still find it among the active sessions.
    EventBus.fire(change, [classroom]);
    this.forget(classroom);
  }
}
