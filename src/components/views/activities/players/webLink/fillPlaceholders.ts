import { AppConfig } from '@/core/AppConfig';
import { LocalStorage } from '@/core/storage/LocalStorage';

/** A web link's address for the signed-in learner. Each entry fills the first place that is still open. */
export function fillPlaceholders(url: string) {
  const user = AppConfig.getAppUser();
  const values: [placeholder: string, value: string | number | undefined][] = [
    ['{firstName}', user?.firstName],
    ['{lastName}', user?.lastName],
    ['{userEmail}', user?.email],
    ['{userId}', user?.userId],
    ['{dbPointer}', user?.dbPointer],
    ['{employeeId}', user?.userName],
    ['{userId}', user?.userId],
    ['{dbPointer}', user?.dbPointer],
    ['{access_key}', LocalStorage.encryptWithStoragePassphrase(String(Date.now()))],
  ];
  return values.reduce(
    (filled, [placeholder, value]) => filled.replace(placeholder, encodeURIComponent(value ?? '')),
    url,
  );
}
