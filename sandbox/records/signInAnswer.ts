/*
 * Puts together the answer to a finished sign-in from the session's tokens, its user and the
 * organisation's records. All of it is worked out on each call, so a changed setting, user or
 * survey shows at the next sign-in. The members for further steps and password changes are fixed
 * at empty, zero or false.
 */
import type { Records } from './makeRecords';
import { microServiceAddresses } from './microServices';
import type { Session } from './sessions';
import { settingsAnswer } from './settings';
import { pendingSurveysOf } from './surveys';
import { terminologyAnswer } from './terminology';
import type { User } from './users';

/** The user-defined field that every user has a value for. */
export const EMPLOYEE_BAND = 7;

/**
 * Takes a session without its state, so the caller decides whether the session may be answered
 * for. The employee band goes out twice, both times as a text. The list of search fields is sent
 * as JSON text, not as a list.
 */
export const signInAnswer = (
  records: Records,
  { user, accessToken, refreshToken }: Omit<Session, 'state'>,
) => ({
  authResult: true,
  authFailureReasonCode: 0,
  accessToken,
  refreshToken,
  isDefaultPasswordChangeFlow: false,
  intermediateToken: '',
  passwordResetData: '',
  passwordComplexityRules: [],
  passwordRegex: '',
  availableAdditionalAuthSteps: [],
  initialPasswordSetup: 0,
  additionalAuthStep: 0,
  isUserOnboarded: user.isUserOnboarded,
  metaInformation: { employee_band: String(user.employeeBand) },
  organizationalMetaDataFields: [{ fieldId: EMPLOYEE_BAND, fieldValue: String(user.employeeBand) }],
  msvcConfig: microServiceAddresses,
  terminologyInfoString: terminologyAnswer(records.organisation.terminology),
  userSearchWidgetConfigString: JSON.stringify(records.organisation.userSearchFields),
  authenticatedUser: { ...authenticatedUser(records, user), pendingSurveys: pendingSurveysOf(records, user) },
});

/**
 * Having reportees isn't stored: it is true as soon as one user names this one as manager. The
 * balance becomes a text with two decimals, so 12.5 is sent as "12.50".
 */
const authenticatedUser = ({ organisation, users }: Records, user: User) => ({
  userId: user.userId,
  userName: user.userName,
  firstName: user.firstName,
  lastName: user.lastName,
  email: user.email,
  mobileNumber: user.mobileNumber,
  roleName: user.roleName,
  organizationName: organisation.name,
  userImage: user.userImage,
  organizationMetaFieldValue: '',
  contexts: JSON.stringify(user.contexts),
  clientSegment: user.clientSegment,
  dbPointer: organisation.dbPointer,
  isAssignedSkills: true,
  hasReportees: users.some(({ managerId }) => managerId === user.userId),
  userStatus: user.userStatus,
  walletBalance: user.walletBalance.toFixed(2),
  userProfileUrlInfo: {},
  targetAudienceForBanners: [
    { contextId: 501, udfAssociations: [{ fieldId: EMPLOYEE_BAND, listItemId: 12 }] },
  ],
  createdOn: '2024-03-05T10:00:00Z',
  userPreferredLanguage: user.userPreferredLanguage,
  restrictedAdminConfiguration: [],
  productPermissions: [],
  applicationSettings: settingsAnswer(organisation.settings),
});
