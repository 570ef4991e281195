import type { ClientLoginFormProps } from '@/components/views/signin/form/ClientLoginFormProps';

/** Opens the web sign-in on this page, or without one on the edition's own. */
export async function openSignOn(form: ClientLoginFormProps, page?: string) {
  // Where the page opens outside the app this never settles: no busy state may wait for it.
  if (page !== undefined) await form.changeOTPUrl(page);
  form.otpWebViewRef.current?.open();
}
