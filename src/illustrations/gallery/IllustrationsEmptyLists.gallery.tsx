import { ContactSheet } from './ContactSheet';

export const IllustrationsEmptyListsGallery = () => <ContactSheet family="emptyLists" />;
