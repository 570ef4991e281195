import type { ComponentType } from 'react';

import type { ClientLoginFormProps } from '@/components/views/signin/form/ClientLoginFormProps';

export interface FamilyProps<Member> {
  form: ClientLoginFormProps;
  member: Member;
}

/** Makes a form of its own out of a family's design and one member's values. */
export const formOf = <Member,>(Family: ComponentType<FamilyProps<Member>>, member: Member) =>
  function ClientLoginForm(form: ClientLoginFormProps) {
    return <Family form={form} member={member} />;
  };
