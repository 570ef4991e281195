import { LocalStorage } from '@/core/storage/LocalStorage';

let isSwitched = false;

/** Whether the language was picked on the organisation sign-in. Such a pick beats the server's preference. */
export const isLangSwitchedInLogin = () => isSwitched;

/** Also stored, because picking Arabic restarts the app before the user has signed in. */
export async function setLangSwitchedInLogin(switched: boolean) {
  isSwitched = switched;
  await LocalStorage.setItem(LocalStorage.keys.keyLangSwitchedInLogin, switched);
}

export async function restoreLangSwitchedInLogin() {
  if (await LocalStorage.getItem(LocalStorage.keys.keyLangSwitchedInLogin)) isSwitched = true;
}
