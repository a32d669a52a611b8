import { screen } from '@/components/screen';

interface ListParams {
  /** The category, and which of its children is open at first. */
  data: { slug: string; name?: string; childCategory?: string; parentCategory?: string };
}

export const screens = {
  ArticleDetail: screen<{ slug: string }>(() => import('./ArticleDetailScreen'), ['slug']),
  ArticleListScreen: screen<ListParams>(() => import('./ArticleListScreen')),
  ArticleHomeScreen: screen<{ categoriesData?: string[] }>(() => import('./ArticleHomeScreen')),
  Parenting_Guides: screen(() => import('./GuidesHomeScreen')),
  Parenting_Guides_Detail: screen<{ data: { slug: string; name: string } }>(() => import('./GuideScreen')),
};
