import { sandboxAddress } from '../../sandbox/edition';

export const PHONE = { width: 390, height: 844 };

/**
 * Whatever Chromium sends to the edition's address, or to a site beneath it, reaches the sandbox on this port: no other
 * build is needed.
 */
export const towardsSandbox = (port: number) =>
  `--host-resolver-rules=${['', '*.'].map((sites) => `MAP ${sites}${sandboxAddress.host} 127.0.0.1:${port}`).join()}`;

/** A microphone and a camera that play a test signal, and may be used without a question. */
export const PRETENDED_DEVICES = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];
