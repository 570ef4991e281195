import { ContactSheet } from './ContactSheet';

export const IllustrationsResultsGallery = () => <ContactSheet family="results" />;
