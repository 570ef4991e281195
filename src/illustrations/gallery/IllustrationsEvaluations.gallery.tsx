import { ContactSheet } from './ContactSheet';

export const IllustrationsEvaluationsGallery = () => <ContactSheet family="evaluations" />;
