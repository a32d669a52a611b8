import type { Page } from '@contract/types';
import { gql, type Operation } from '@/foundation/graphql';

interface Picture {
  name?: string;
  original?: string;
  thumbnailSmall?: string;
  thumbnailMedium?: string;
  thumbnailLarge?: string;
}
export interface Person {
  displayName?: string;
  bio?: string;
}
interface CategoryLabel {
  name: string;
  slug: string;
}
/** What lists show of an article. Titles may hold character references. */
export interface Article {
  id: string;
  slug: string;
  title: string;
  updatedDate: string;
  image?: Picture | null;
  author?: Person | null;
  primaryCategory?: CategoryLabel | null;
}
export interface ArticleDetails extends Article {
  content?: string;
  createdDate: string;
  categories?: CategoryLabel[];
  isMedicallyReviewed?: boolean;
  medicalReviewer?: Person | null;
  isExpertInvolved?: boolean;
  expertInvolved?: Person | null;
}
export interface ArticleSearch {
  page: number;
  size: number;
  sortBy: 'updatedDate' | 'viewCount';
  /** 1 begins with the newest or most read. */
  sortOrder: 0 | 1;
  categories: string[];
  ids: string[];
  tags: string[];
  /** Of the child: begins with what is meant for this age. */
  month?: number;
}
export interface Category extends CategoryLabel {
  id: string;
  image?: Picture | null;
  children?: Category[];
}
export interface PageSection {
  slug: string;
  title?: string;
  text?: string;
  articleIds?: string[];
  order?: number;
  metadata?: { appViewTemplate?: string };
}
export interface ContentPage {
  image?: Picture | null;
  articles: Article[];
  sections: PageSection[];
}

const PICTURE = '{ name type original thumbnailSmall thumbnailMedium thumbnailLarge }';

const ARTICLE_SEARCH = `
  fragment ArticleSearchFields on ArticleEntity {
    id slug title updatedDate
    image ${PICTURE}
    author { displayName bio }
    primaryCategory { id name slug }
  }
`;
const ARTICLE_DETAILS = `
  fragment ArticleDetailsFields on ArticleEntity {
    ...ArticleSearchFields
    createdDate content language
    categories { id name slug }
    isMedicallyReviewed medicalReviewer { displayName }
    isExpertInvolved expertInvolved { displayName }
  }
  ${ARTICLE_SEARCH}
`;

export const GET_ALL_ARTICLES: Operation<{ cms_article_search: Page<Article> }, { searchDTO: ArticleSearch }> = gql`
  query Cms_getAllArticles($searchDTO: ArticleSearchDTO!) {
    cms_article_search(searchDTO: $searchDTO) {
      results { ...ArticleSearchFields }
      pagination { totalCount currentPage size }
    }
  }
  ${ARTICLE_SEARCH}
`;

export const ARTICLE_DETAILS_BY_SLUG: Operation<{ cms_article_getBySlug: ArticleDetails | null }, { slug: string }> =
  gql`
  query Cms_article_getBySlug($slug: String!) {
    cms_article_getBySlug(slug: $slug) { ...ArticleDetailsFields }
  }
  ${ARTICLE_DETAILS}
`;

export const ARTICLE_FAVOURITES_GETBYUSER: Operation<
  { cms_article_favourites_getByUser: Page<Article> },
  { page: number; size: number }
> = gql`
  query Cms_article_favourites_getByUser($page: Float!, $size: Float!) {
    cms_article_favourites_getByUser(page: $page, size: $size) {
      results { ...ArticleSearchFields }
      pagination { totalCount currentPage size }
    }
  }
  ${ARTICLE_SEARCH}
`;

type Change = Operation<Record<string, { success: boolean }>, { articleId: string }>;
export const FAVVOURITES_ADD: Change = gql`
  mutation Cms_article_favourites_add($articleId: String!) {
    cms_article_favourites_add(articleId: $articleId) { success }
  }
`;
export const FAVVOURITES_REMOVE: Change = gql`
  mutation Cms_article_favourites_remove($articleId: String!) {
    cms_article_favourites_remove(articleId: $articleId) { success }
  }
`;

export const GET_ARTICLE_CATEGORY_BY_SLUG: Operation<
  { cms_articleCategory_getBySlug: Category | null },
  { slug: string }
> = gql`
  query Cms_articleCategory_search($slug: String!) {
    cms_articleCategory_getBySlug(slug: $slug) {
      id name slug
      children { id name slug image ${PICTURE} }
    }
  }
`;

export const PAGE_GET_BY_SLUG: Operation<{ cms_page_getBySlug: ContentPage | null }, { slug: string }> = gql`
  query Cms_page_getBySlug($slug: String!) {
    cms_page_getBySlug(slug: $slug) {
      id sections
      image ${PICTURE}
      articles { ...ArticleSearchFields }
    }
  }
  ${ARTICLE_SEARCH}
`;
