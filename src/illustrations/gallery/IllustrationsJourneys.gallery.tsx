import { ContactSheet } from './ContactSheet';

export const IllustrationsJourneysGallery = () => <ContactSheet family="journeys" />;
