import {
  type InteractiveVideoResponseBody,
  RESPONSE_PATH,
  updateVideoInteractiveUserResponse,
} from '@/components/views/video/videoService';
import { AppConfig } from '@/core/AppConfig';
import { RequestError } from '@/core/http/requestJson';
import { OfflineStore } from '@/core/OfflineStore';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import { isSignedIn } from '@/core/user/isSignedIn';

export type RightAnswer = Omit<InteractiveVideoResponseBody, 'userId'>;

/** Takes a visit's right answers to the server, and keeps those that didn't get there. Never rejects. */
export class AnswerOutbox {
  private readonly user = AppConfig.getAppUser();
  private readonly underWay = new Set<Promise<void>>();
  private failed: RightAnswer[] = [];

  send(answer: RightAnswer) {
    const delivery = this.deliver(answer)
      .catch(() => void this.failed.push(answer))
      .finally(() => this.underWay.delete(delivery));
    this.underWay.add(delivery);
  }

  /** One that is still under way is waited for: after the closing save, nobody would look at it again. */
  async sendFailedAgain() {
    await Promise.all(this.underWay);
    this.failed.splice(0).forEach((answer) => this.send(answer));
  }

  private async deliver(answer: RightAnswer) {
    const { user } = this;
    // A log-out closes the player too, and its answers must not go out under somebody else's token.
    if (!user || !isSignedIn(user)) return;
    const body = { ...answer, userId: user.userId };
    const serviceUrl = AppConfig.getApiUrl(RESPONSE_PATH);
    if (!AppConfig.getOnlineStatus() && user.allowOffline()) return queue(serviceUrl, body, user);
    try {
      const responseText = await updateVideoInteractiveUserResponse(RESPONSE_PATH, body);
      // A Wi-Fi portal answers everything with its own page and status 200.
      if (/^\s*</.test(responseText)) throw new RequestError('unreadable', { status: 200, responseText });
    } catch (error) {
      if (!OfflineStore.mayWait(error, user)) throw error;
      await queue(serviceUrl, body, user);
    }
  }
}

async function queue(serviceUrl: string, body: InteractiveVideoResponseBody, owner: AuthenticatedUser) {
  const isStored = await OfflineStore.holdSyncData({
    serviceUrl,
    dataToSave: JSON.stringify(body),
    callType: 'POST',
    dbPointer: owner.dbPointer,
    userName: owner.userName,
  });
  if (!isStored) throw new Error('The answer could not be queued.');
}
