let printGuard: HTMLStyleElement | undefined;

export const SecureWindow = {
  /** Printing is the one capture that a page can refuse; the system's screenshots are beyond it. */
  changeSecureWindow(isSecure: boolean) {
    printGuard ??= Object.assign(document.createElement('style'), {
      media: 'print',
      textContent: 'body { display: none !important }',
    });
    if (isSecure) document.head.append(printGuard);
    else printGuard.remove();
  },
};
