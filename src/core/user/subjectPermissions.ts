import { parseObject, type JsonObject } from '@/core/base/json';

/** A permission for the skill or course in view. */
export interface SubjectPermission {
  permissionId: number;
  /** JSON text. */
  permissionMetaData?: string;
}

export interface BuzzPermissionMetaData extends JsonObject {
  /** The level at which the user may post. */
  postAt?: number;
}

/** False while no permissions are known. */
export const holdsAny = (held: number[] | null, wanted: number[]) =>
  !!held && wanted.some((id) => held.includes(id));

/** What the server adds to the first of the permissions to post. */
export function buzzMetaDataIn(held: SubjectPermission[] | null, wanted: number[]): BuzzPermissionMetaData {
  const permission = held?.find(({ permissionId }) => wanted.includes(permissionId));
  return parseObject(permission?.permissionMetaData) ?? {};
}
