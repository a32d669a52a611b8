import type { Baby, Id, Iso, Memory } from '@contract/types';
import { screen } from '@/components/screen';

interface MemoryFormParams {
  babyDetails?: Baby;
  /** The memory to change. */
  editData?: Memory;
  selectedDate?: Iso;
  /** The event that a new one belongs to. */
  appointmentId?: Id;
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
