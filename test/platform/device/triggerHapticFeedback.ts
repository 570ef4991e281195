export const triggerHapticFeedback = jest.fn();
