/** How the in-app browser looks. Each platform applies what it knows. */
export interface BrowserSettings {
  dismissButtonStyle: 'done' | 'close' | 'cancel';
  preferredBarTintColor: string;
  preferredControlTintColor: string;
  readerMode: boolean;
  modalPresentationStyle: 'overFullScreen' | 'fullScreen' | 'pageSheet';
  enableBarCollapsing: boolean;
  showTitle: boolean;
  toolbarColor: string;
  secondaryToolbarColor: string;
  enableUrlBarHiding: boolean;
  enableDefaultShare: boolean;
}

export interface BrowserResult {
  /** "cancel" when the user closed the page, or left it for what a notification opens. */
  type: string;
}
