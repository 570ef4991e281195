import { RequestError } from '@/core/http/RequestError';
import { chatData } from '@/platform/chatData/chatData';

/** For what a screen shows. The database has failures of its own, and nearly all mean that it wasn't reached. */
export async function readChatData<Value>(...query: Parameters<typeof chatData.read>) {
  try {
    return await chatData.read<Value>(...query);
  } catch {
    throw new RequestError('unreachable');
  }
}
