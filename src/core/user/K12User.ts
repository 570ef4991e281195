import { AuthenticatedUser, type SubjectPermission, type UserOptions } from './AuthenticatedUser';

/** A member of a school, whose subjects are courses. */
export class K12User extends AuthenticatedUser {
  /** The permissions for the course in view; null until one has been opened. */
  permissions: number[] | null = null;
  permissionsWithMeta: SubjectPermission[] | null = null;

  constructor(options: UserOptions = {}) {
    super({ ...options, clientSegment: AuthenticatedUser.ClientSegments.K12 });
  }

  setSubjectLevelPermissions(ids: number[]) {
    this.permissions = ids;
  }

  setSubjectLevelPermissionsWithMeta(permissions: SubjectPermission[]) {
    this.permissionsWithMeta = permissions;
  }
}
