import { signIn } from '@test/signIn';

import { CorporateUser } from './CorporateUser';
import { K12User } from './K12User';

test('settings are read where they stand, and missing ones have their defaults', () => {
  const read = (user = signIn()) => [
    user.isSelfServiceEnabled(),
    user.getSPOCURL(7),
    user.getKPIConfig(),
    user.getUserCertificateIssuingAuthority(),
    user.getModuleCertificateConfiguration(),
  ];
  const settings = {
    30: 'TRUE',
    37: { freeAndPaidSkillsInfo: [{ freeSkillId: 7, paidSkillSpocUrl: 'https://shop.test/?u={0}' }] },
    38: [{ moduleType: 4 }],
    42: { kpiConfiguration: { a: 1 }, userCertificateConfiguration: { defaultIssuingAuthority: 'Acme' } },
  };
  expect(read()).toEqual([false, '', {}, 'Tovrin', []]);
  expect(read(signIn({ settings }))).toEqual([
    true,
    'https://shop.test/?u=asha@example.com',
    { a: 1 },
    'Acme',
    [{ moduleType: 4 }],
  ]);
});

test.each([
  [CorporateUser, 22, 24],
  [K12User, 131, 132],
])('%p may post but not reply until the permissions of a subject are known', (User, toPost, toReply) => {
  const user = new User();
  const rights = () => [user.canAddBuzz(), user.canRespondToBuzz(), user.getBuzzPermissionMetaData()];
  expect(rights()).toEqual([true, false, {}]);

  user.setSubjectLevelPermissions([toReply]);
  expect(rights()).toEqual([false, true, {}]);

  user.setSubjectLevelPermissions([toPost]);
  user.setSubjectLevelPermissionsWithMeta([{ permissionId: toPost, permissionMetaData: '{"postAt":3}' }]);
  expect(rights()).toEqual([true, false, { postAt: 3 }]);
});

test.each([
  [undefined, true],
  [[131, 132], true],
  [[130, 132], false],
  [[132, 133], true],
])('a pupil with the permissions %j may attend live classes: %p', (permissions, isAllowed) => {
  const pupil = new K12User();
  if (permissions) pupil.setSubjectLevelPermissions(permissions);
  expect(pupil.canAttendLiveClass()).toBe(isAllowed);
});

test('a restricted administrator is no super administrator', () => {
  const admin = { allowedContexts: [2, 3] };
  const users = [admin, { ...admin, restrictedAdminConfiguration: [{}] }].map(
    (each) => new CorporateUser(each),
  );
  expect(users.map((user) => user.isSuperAdmin())).toEqual([true, false]);
});

test('the role is the last one used, else the first allowed', () => {
  const user = new CorporateUser({ userName: 'asha', allowedContexts: [2, 3] });
  expect([3, 0].map((lastLoggedInMode) => user.determineUserContext({ lastLoggedInMode }))).toEqual([3, 2]);
  user.setAllowedContexts([]);
  expect(() => user.determineUserContext({})).toThrow('Authenticated user asha has NO allowed contexts!');
});
