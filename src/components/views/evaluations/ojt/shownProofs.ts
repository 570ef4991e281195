import { afterLast, before } from '@/core/base/StringUtils';
import { objectsIn, readObject } from '@/core/base/json';

/** What the page asks to see: its proofs, with the names of the fields that hold their addresses. */
export function shownProofs(message: unknown) {
  const request = readObject(message) ?? {};
  const { fileUrlKey, sharedFileUrlKey, index, proofs } = request;
  const attachments = objectsIn(proofs as Record<string, unknown>[]).map((proof) => {
    const text = (key: unknown) => String(proof[String(key)] ?? '');
    const address = text(sharedFileUrlKey) || text(fileUrlKey);
    return {
      attachmentId: Number(proof.id) || undefined,
      fileUrl: address,
      consumableUrl: address,
      fileExtension: before(afterLast(text(fileUrlKey), '.'), '?'),
    };
  });
  return { attachments, index: Number(index) || 0, apiUrl: '' };
}
