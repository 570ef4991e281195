export * from '../../../src/platform/signIn/GoogleButton.web';
