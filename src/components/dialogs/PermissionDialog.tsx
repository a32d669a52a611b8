import { images } from '@/assets/images';
import { permissionTypeList } from '@/foundation/config';
import { localize } from '@/foundation/texts';
import { ResultCard } from './ResultCard';

const { pushNotification, file, camera } = permissionTypeList;
const ABOUT: Record<string, { image: keyof typeof images; title: string }> = {
  [pushNotification]: { image: 'pushNotification', title: 'permission.allowPushNotification' },
  [file]: { image: 'file', title: 'permission.allowFileAccess' },
  [camera]: { image: 'camera', title: 'permission.allowCameraAccess' },
};

interface PermissionDialogProps {
  isPermissionModalVisible: boolean;
  permissionType?: string;
  onRequestClose?: () => void;
  /** Asks the system, once this dialog is gone. */
  allowPermission?: () => void;
}

/** Says why the app wants something before the system asks for it. */
export function PermissionDialog({
  isPermissionModalVisible,
  permissionType = '',
  onRequestClose,
  allowPermission,
}: PermissionDialogProps) {
  const about = ABOUT[permissionType];
  return (
    <ResultCard
      visible={isPermissionModalVisible}
      onClose={onRequestClose}
      image={images[about?.image ?? 'camera']}
      title={about && localize(about.title)}
      text={about && localize(`${about.title}Desc`)}
      buttons={[
        {
          title: localize('common.continue'),
          onPress: () => {
            onRequestClose?.();
            setTimeout(() => allowPermission?.(), 200);
          },
        },
      ]}
    />
  );
}
