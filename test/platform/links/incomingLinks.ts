export * from '../../../src/platform/links/incomingLinks.web';
