import type { Ref } from 'react';

export interface HelmetAdherenceHandle {
  /** Steps back inside the package; on its first page it calls `goBack`. */
  onBackHandler(): void;
}

/** What the app hands to the helmet-adherence package of another firm. */
export interface HelmetAdherenceProps {
  /** The user, and the texts of the user-defined fields by their keys. */
  data: { firstName: string; lastName: string; email: string; dbPointer: string; [field: string]: string };
  /** Under it the package remembers, on the device, that this user has registered. */
  registrationKey: string;
  goBack: () => void;
  ref?: Ref<HelmetAdherenceHandle>;
}
