import { ContactSheet } from './ContactSheet';

export const IllustrationsShellGallery = () => <ContactSheet family="shell" />;
