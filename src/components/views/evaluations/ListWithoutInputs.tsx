import { EmptyView } from '@/components/lists/EmptyView';

/** A list that only shows inside another screen, opened on its own: nobody has said what it should list. */
export const ListWithoutInputs = () => <EmptyView />;
