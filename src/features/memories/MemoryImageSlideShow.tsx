import { useParams, useStack } from '@/components/navigation';
import { ImageViewer } from '@/components/photos/ImageViewer';

/** Photos and films full screen, as a page of their own. */
export default function MemoryImageSlideShow() {
  const { dataImageUrls = [], activeSlider = 0, modalVisible } = useParams<'MemoryImageSlideShow'>();
  const { goBack } = useStack();
  return (
    <ImageViewer visible media={dataImageUrls} start={modalVisible ? activeSlider : 0} onClose={goBack} canShare />
  );
}
