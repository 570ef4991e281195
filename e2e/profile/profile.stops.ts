import type { Sandbox } from '../../sandbox/makeSandbox';
import { SettingIds } from '../../sandbox/records/settings';
import type { Stop } from '../stops/Stop';

const route = 'MyProfileView';
const EDIT = { press: 'Edit' };

const withFaceStatus = (status: number) => (sandbox: Sandbox) => {
  const { changeSetting, setFaceStatus } = sandbox.orders;
  changeSetting(SettingIds.SYSTEM_CONFIGURATION, { clientDefaults: { toEnableProctoring: true } });
  setFaceStatus(status);
};

export const stops: Stop[] = [
  { name: 'my profile', route, shows: ['First Name', 'User ID'] },
  { name: 'editing it', route, steps: [EDIT], shows: ['Update'] },
  {
    name: 'choosing a region',
    route,
    steps: [EDIT, { press: 'Region' }],
    shows: ['Select Region', 'Done'],
  },
  {
    name: 'a new password',
    route,
    steps: [
      EDIT,
      { press: 'changePassword' },
      { type: 'asha1234', into: 'Old Password' },
      { type: 'asha12345', into: 'New Password' },
    ],
    shows: ['New passwords supplied do not match'],
  },
  {
    name: 'a first password after the sign-in',
    arrange: ({ orders }) => orders.changeEntitlements({ showPasswordChangeView: true }),
    shows: ['Old Password'],
  },
  {
    name: 'a photo for proctored quizzes is due',
    route,
    arrange: withFaceStatus(1),
    shows: ['Verification Required'],
  },
  {
    name: 'taking that photo',
    route,
    params: { canBeginFaceCaptureDirectly: true },
    arrange: withFaceStatus(4),
    steps: [{ wait: 1000 }, { press: 'Capture' }],
    shows: ['Submit', 'Re-take'],
  },
  {
    name: 'a rejected photo',
    route,
    arrange: withFaceStatus(4),
    shows: ['Rejection Reason: The photo is too dark.'],
  },
];
