import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams, useStack } from '@/components/navigation';
import { ImageViewer } from '@/components/photos/ImageViewer';
import { Gone } from '@/components/waiting/LoadFailed';
import { localize } from '@/foundation/texts';

/** Photos and films full screen, as a page of their own. */
export default function MemoryImageSlideShow() {
  const { dataImageUrls = [], activeSlider = 0, modalVisible } = useParams<'MemoryImageSlideShow'>();
  const { goBack } = useStack();
  if (!dataImageUrls.length) {
    return (
      <Screen header={<CustomHeader titleText={localize('memories.memoryDetails')} />}>
        <Gone />
      </Screen>
    );
  }
  return (
    <ImageViewer visible media={dataImageUrls} start={modalVisible ? activeSlider : 0} onClose={goBack} canShare />
  );
}
