/** Every change of the protection, oldest first. */
export const secureWindowChanges: boolean[] = [];

export const SecureWindow = {
  changeSecureWindow: (isSecure: boolean) => void secureWindowChanges.push(isSecure),
};
