import { permissions } from '.';

const mockPhone = { known: {}, answer: {} };
jest.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: async () => mockPhone.known,
  requestCameraPermissionsAsync: async () => mockPhone.answer,
}));

const no = { granted: false, canAskAgain: false };
test.each([
  ['never asked', { granted: false, canAskAgain: true }, no, false],
  ['refused for good', no, no, true],
  ['pressed beside the question, as Android tells it', no, { granted: true, canAskAgain: true }, false],
  ['allowed', { granted: true, canAskAgain: true }, no, false],
])('the camera counts as refused only where nobody will be asked again: %s', async (_, known, answer, refused) => {
  Object.assign(mockPhone, { known, answer });
  expect(await permissions.isCameraRefused()).toBe(refused);
});
