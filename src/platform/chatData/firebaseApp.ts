// Passed on by an import: by `require`, a browser would get another copy than the one that the parts register with.
export { initializeApp, setLogLevel } from 'firebase/app';
