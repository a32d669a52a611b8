import type { Baby, Id, Iso, Memory } from '@contract/types';
import { screen } from '@/components/screen';
import type { RouteName } from '@/foundation/navigation';

interface MemoryFormParams {
  babyDetails?: Baby;
  /** The memory to change; nothing or an empty record for a new one. */
  editData?: Partial<Memory>;
  selectedDate?: Iso;
  /** The event whose screen asks for the memory. */
  appointmentId?: Id;
  navigateFrom?: RouteName;
}

interface MemoryParams {
  babyDetails?: Baby;
  editData?: Memory;
}

export const screens = {
  Memories: screen<{ babyDetails?: Baby }>(() => import('./MemoriesScreen')),
  MemoryDetailScreen: screen<MemoryParams>(() => import('./MemoryDetailScreen')),
  Memories_Add_Edit: screen<MemoryFormParams>(() => import('./AddEditMemories')),
};
