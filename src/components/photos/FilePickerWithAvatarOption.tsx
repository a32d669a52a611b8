import { useState } from 'react';
import { localize } from '@/foundation/texts';
import { OptionSheet, type SheetOption } from '../dialogs/OptionSheet';
import { ResultCard } from '../dialogs/ResultCard';

interface PhotoOptionsProps {
  visible?: boolean;
  handleClose: () => void;
  onPressAvatar?: () => void;
  onPressCamera?: () => void;
  onPressGallery?: () => void;
  isHideAvatarOption?: boolean;
  /** Offered as the last row, after a question. */
  onPressDelete?: () => void;
  isHideDeleteOption?: boolean;
}

/** What can be done with a profile photo. */
export function FilePickerWithAvatarOption({
  visible = true,
  handleClose,
  onPressAvatar,
  onPressCamera,
  onPressGallery,
  isHideAvatarOption = false,
  onPressDelete,
  isHideDeleteOption = false,
}: PhotoOptionsProps) {
  const [asking, setAsking] = useState(false);

  const row = (key: string, icon: SheetOption['icon'], onPress?: () => void) => ({
    title: localize(key),
    icon,
    onPress,
  });
  const options = [
    !isHideAvatarOption && row('profile.useAvatar', 'smile', onPressAvatar),
    row('profile.takePhoto', 'camera', onPressCamera),
    row('profile.chooseFromGallery', 'image', onPressGallery),
    !!onPressDelete && !isHideDeleteOption && { ...row('common.delete', 'trash', () => setAsking(true)), danger: true },
  ];
  return (
    <>
      <OptionSheet
        visible={visible && !asking}
        onClose={handleClose}
        title={localize('profile.editProfilePhoto')}
        options={options}
      />
      <ResultCard
        visible={visible && asking}
        onClose={() => setAsking(false)}
        badge="question"
        title={localize('validation.areYouSure')}
        text={localize('profile.areYouWantToDeleteThisPhoto')}
        buttons={[
          {
            title: localize('common.yes'),
            onPress: () => {
              onPressDelete?.();
              setAsking(false);
            },
          },
          { title: localize('common.no'), onPress: () => setAsking(false) },
        ]}
      />
    </>
  );
}
