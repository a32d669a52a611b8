import { useSelector } from 'react-redux';
import { getAppUpdateInfoSelector } from '@/foundation/app/selectors';
import { BUILD_NUMBER } from '@/foundation/config';

/** The leading number of the text; without one, no build is newer. */
const numberOf = (build: unknown) => Number.parseFloat(String(build));

/** What the server tells about the newest published build. */
export function useUpdate() {
  const { app_build_version: build, app_build_name: name, force_update: force } = useSelector(getAppUpdateInfoSelector);
  const available = numberOf(build) > numberOf(BUILD_NUMBER);
  return {
    available,
    /** The installed build no longer works with the server. */
    forced: available && force?.is_force_update === true,
    title: force?.title,
    content: force?.content,
    build,
    name,
  };
}
