import { ContactSheet } from './ContactSheet';

export const IllustrationsQuizServiceGallery = () => <ContactSheet family="quizService" />;
