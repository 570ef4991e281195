export const VibrationUtils = { vibrate: jest.fn(), canVibrate: () => true };
