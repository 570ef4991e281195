import { AppConfig } from '@/core/AppConfig';
import { createHeartbeat } from '@/core/heartbeat';
import { requestText } from '@/core/http/requestJson';
import { isSignedIn } from '@/core/user/isSignedIn';

/** Reports every two minutes that the learner is still in a live class. */
export class LiveSessionTracker {
  isSessionAlive = false;

  private readonly sessionId: number | string;
  private readonly user = AppConfig.getAppUser();
  private readonly heartbeat = createHeartbeat({ seconds: 120, afterAnswer: true }, async () => {
    await this.updateLiveClassUserSession().catch(() => {});
    if (!this.isSessionAlive) this.heartbeat.stop();
  });

  constructor({ sessionId }: { sessionId: number | string }) {
    this.sessionId = sessionId;
  }

  initializeLiveClassSessionTimer() {
    this.isSessionAlive = true;
    this.heartbeat.start();
  }

  /** The report that is due next still goes out: it counts the time since the last one. */
  stopLiveClassSessionTimer() {
    this.isSessionAlive = false;
  }

  /** Sends nothing for a user who is working offline, nor once somebody else may have signed in. */
  async updateLiveClassUserSession(): Promise<string | undefined> {
    const { user } = this;
    if (!user || !isSignedIn(user) || (user.allowOffline() && !AppConfig.getOnlineStatus())) return undefined;
    const path = `api/livemodule/updateLiveModuleAnalytics?sessionId=${encodeURIComponent(this.sessionId)}`;
    return requestText(AppConfig.getApiUrl(path), { suppressEvents: true });
  }
}
