import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { getApiUrl } from '@/core/config/addresses';
import { requestJson } from '@/core/http/requestJson';
import { EventBus } from '@/core/state/EventBus';
import { askForPermissions } from '@/platform/permissions/askForPermissions';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { getCurrentPosition } from '@/platform/position/position';
import { PositionError } from '@/platform/position/PositionError';

import { GeoErrorCode, GeoLocation } from './GeoLocation';

const KM_PER_DEGREE = 111.19;
const OFFICE = { latitude: 0, longitude: 0 };
const position = jest.mocked(getCurrentPosition);

const fenceIn = (...geoFencingConfigurations: object[]) =>
  signIn({ appEntitlements: { isGeoFencingEnabled: true, geoFencingConfigurations } });

const standEastOfOffice = (km: number, isMocked = false) =>
  position.mockResolvedValue({ coords: { latitude: 0, longitude: km / KM_PER_DEGREE }, isMocked });

const outcome = () => GeoLocation.canAccessNearThisLocation().catch((error) => error.errorCode);

beforeEach(() => jest.clearAllMocks());

test.each([
  { isGeoFencingEnabled: false, geoFencingConfigurations: [OFFICE] },
  { isGeoFencingEnabled: true, geoFencingConfigurations: [] },
  { isGeoFencingEnabled: true, geoFencingConfigurations: null },
])('the device is asked nothing with %j', async (appEntitlements) => {
  signIn({ appEntitlements });
  expect(await outcome()).toBeUndefined();
  expect(askForPermissions).not.toHaveBeenCalled();
  expect(position).not.toHaveBeenCalled();
});

test.each([
  [0.9, false, [OFFICE], true],
  [1.1, false, [OFFICE], GeoErrorCode.NOT_ACCESSIBLE],
  [0.3, false, [{ ...OFFICE, distanceToCover: 200 }], GeoErrorCode.NOT_ACCESSIBLE],
  [111, false, [OFFICE, { latitude: 0, longitude: 1 }], true],
  [0.9, true, [OFFICE], GeoErrorCode.MOCKED],
  [1.1, true, [OFFICE], GeoErrorCode.NOT_ACCESSIBLE],
])(
  '%d km from the office (mocked: %s) with the fences %j gives %s',
  async (km, isMocked, fences, expected) => {
    fenceIn(...fences);
    standEastOfOffice(km, isMocked);
    expect(await outcome()).toBe(expected);
  },
);

test('iOS asks for access by itself and has no mock flag to go by', async () => {
  const onIos = jest.spyOn(PlatformUtils, 'isiOS').mockReturnValue(true);
  fenceIn(OFFICE);
  standEastOfOffice(0, true);
  expect(await outcome()).toBe(true);
  expect(askForPermissions).not.toHaveBeenCalled();
  onIos.mockRestore();
});

test('a refusal gives no position and closes the fence', async () => {
  fenceIn(OFFICE);
  const refusal = { fine: 'denied', coarse: 'granted' } as const;
  jest.mocked(askForPermissions).mockResolvedValueOnce(refusal).mockResolvedValueOnce(refusal);
  expect(await GeoLocation.getPosition()).toBeUndefined();
  expect(await outcome()).toBe(GeoErrorCode.PERMISSION_DENIED);
  expect(position).not.toHaveBeenCalled();
});

test('a time-out keeps its code for the position and counts as no permission for the fence', async () => {
  fenceIn(OFFICE);
  position.mockRejectedValue(new PositionError(GeoErrorCode.TIMEOUT));
  await expect(GeoLocation.getPosition()).rejects.toMatchObject({ errorType: 'location', errorCode: 3 });
  expect(await outcome()).toBe(GeoErrorCode.PERMISSION_DENIED);
});

test('outside the fence requests are still sent, and those within five minutes share one check', async () => {
  jest.useFakeTimers();
  const onLocationError = jest.fn();
  const unbind = EventBus.bind('ajax:locationError', onLocationError);
  const sent = stubServer({ 'api/ping': () => ({}) });
  const requestAfter = async (minutes: number) => {
    jest.advanceTimersByTime(minutes * 60_000);
    await requestJson(getApiUrl('api/ping'));
    await jest.advanceTimersByTimeAsync(0);
  };
  fenceIn(OFFICE);

  standEastOfOffice(0.9);
  await requestAfter(0);
  standEastOfOffice(1.1);
  await requestAfter(4);
  expect(position).toHaveBeenCalledTimes(1);
  expect(onLocationError).not.toHaveBeenCalled();

  await requestAfter(2);
  expect(onLocationError.mock.calls).toEqual([[{ errorCode: 6 }]]);
  expect(sent).toHaveLength(3);
  unbind();
  jest.useRealTimers();
});
