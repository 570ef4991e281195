import { AppConfig } from '@/core/AppConfig';
import { requestJson } from '@/core/http/requestJson';

interface JoinAnswer {
  urlInfo?: { presentUrl?: string } | null;
}

/** The way into a provider's session: `presentUrl` is handed to its page. Rejects when the answer is empty, too. */
export async function getJoinUrlRequest(providerSessionId: string | number) {
  const query = `pondrelSessionId=${encodeURIComponent(providerSessionId)}`;
  const url = AppConfig.getApiUrl(`api/liveModule/joinPondrelSession?${query}`);
  const answer = await requestJson<JoinAnswer | undefined>(url);
  if (!answer) throw new Error('The server named no way into the session.');
  return answer;
}
