import type { Attachment } from '@contract/files';
import { useState } from 'react';
import { useStack } from '@/components/navigation';
import { ImageViewer } from '@/components/photos/ImageViewer';
import { localize } from '@/foundation/texts';

/** Photos open over the conversation, documents on a page of their own. */
export function useFileViewer() {
  const navigation = useStack();
  const [photo, setPhoto] = useState<Attachment>();
  return {
    open(file: Attachment) {
      if (file.type.startsWith('image/')) setPhoto(file);
      else navigation.navigate('DocumentDetail', { data: { title: file.name ?? '', attachment: file } });
    },
    viewer: (
      <ImageViewer
        visible={!!photo}
        onClose={() => setPhoto(undefined)}
        title={localize('document.attachment')}
        media={photo ? [photo] : []}
      />
    ),
  };
}
