import { ContactSheet } from './ContactSheet';

export const IllustrationsNoticesGallery = () => <ContactSheet family="notices" />;
