import type { DevicePickers } from '@/platform/pickers/DevicePickers';

/** The user backs out until a test says otherwise: `pickers.document.mockResolvedValueOnce({ uri, name, type })`. */
export const pickers: jest.Mocked<DevicePickers> = {
  limitsFilms: true,
  camera: jest.fn(),
  library: jest.fn(),
  document: jest.fn(),
};
