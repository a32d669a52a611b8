import { useAsked } from '@/foundation/store/operations';
import { GET_ALL_COMMUNITY_GROUPS } from './memberDocuments';
import type { Group } from './types';

interface Category {
  id: string;
  name: string;
  groups: Group[];
}

/** All groups, in the order of their categories. They are written by editors and few, so they come at once. */
export function useGroups(isAsked = true) {
  const { data, ...query } = useAsked(
    GET_ALL_COMMUNITY_GROUPS,
    isAsked ? { searchDTO: { page: 1, size: 500, sortBy: 'id', sortOrder: 1 } } : undefined,
  );
  const groups = data?.community_group_search.results;
  const categories: Category[] = [];
  for (const group of groups ?? []) {
    const { id = '', name = '' } = group.categories?.[0] ?? {};
    const known = categories.find((one) => one.id === id);
    if (known) known.groups.push(group);
    else categories.push({ id, name, groups: [group] });
  }
  return { groups, categories, ...query };
}
