import { ContactSheet } from './ContactSheet';

export const IllustrationsRewardsGallery = () => <ContactSheet family="rewards" />;
