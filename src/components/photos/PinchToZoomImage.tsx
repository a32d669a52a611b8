import { ZoomImage } from './ZoomImage';

export const PinchToZoomImage = ({ imageUri = '' }: { imageUri?: string }) => <ZoomImage image={imageUri} />;
