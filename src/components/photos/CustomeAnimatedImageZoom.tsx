import { ZoomImage } from './ZoomImage';

export const CustomeAnimatedImageZoom = ({ imageUri = '' }: { imageUri?: string }) => (
  <ZoomImage image={imageUri} springsBack />
);
