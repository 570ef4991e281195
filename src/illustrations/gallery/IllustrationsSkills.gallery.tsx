import { ContactSheet } from './ContactSheet';

export const IllustrationsSkillsGallery = () => <ContactSheet family="skills" />;
