import { escaped, htmlOf } from '@contract/rules/markdown';
import { isMeant } from '@contract/rules/names';
import {
  type Article,
  allCategories,
  articles,
  type Category,
  categoryOf,
  type Guide,
  guides,
} from '../../content/articles';
import { inWords } from '../../content/catalogue';
import { type Photo, photoAbout, photoFile, photoFor } from '../../content/photos';
import { pageInHtml } from '../../content/publicPages';
import type { Db } from '../../db/connection';
import type { Feature } from '../../feature';
import { pageFrom } from '../../foundation/lists';
import { refuse, spokenLanguage } from '../../foundation/refusals';
import { DONE } from '../../http/api';
import type { GraphqlContext } from '../graphql/graphql';

const types = `
  type Seo { title: String description: String keywords: String ogImage: Media ogImageId: String }
  type CategoryRef {
    id: String name: String slug: String language: String parentCategoryId: String rootCategoryId: String
  }
  type ArticleTag { id: String slug: String }
  type ArticleEntity {
    id: String slug: String title: String content: String language: String active: Boolean deleted: Boolean
    createdById: Float updatedById: Float createdDate: String updatedDate: String viewCount: Float
    image: Media seo: Seo author: Author primaryCategory: CategoryRef categories: [CategoryRef] tags: [ArticleTag]
    isMedicallyReviewed: Boolean medicalReviewer: Author isExpertInvolved: Boolean expertInvolved: Author
    customData: JSON translations: [Translation]
    notes: String approved: Boolean approvedDate: String approvedById: Float authorId: String contentJSON: JSON
    imageId: Float primaryCategoryId: String medicallyReviewedOn: String medicalReviewerId: String
    expertInvolvedId: String isFeatured: Boolean editable: Boolean status: String
  }
  type ArticlePage { success: Boolean results: [ArticleEntity] pagination: Pagination }
  type ArticleCategory {
    id: String createdDate: String updatedDate: String name: String slug: String description: String
    rootCategoryId: String parentCategoryId: String children: [ArticleCategory] image: Media seo: Seo
    parentCategory: CategoryRef rootCategory: CategoryRef
  }
  type ArticleCategoryPage { success: Boolean results: [ArticleCategory] }
  type Faq { id: String title: String content: String }
  type SubPage { id: String title: String slug: String metadata: JSON sections: JSON }
  type ContentPage {
    id: String createdDate: String updatedDate: String active: Boolean isStaticContent: Boolean module: String
    subModule: String title: String slug: String content: String language: String metadata: JSON
    articles: [ArticleEntity] sections: JSON faqs: [Faq] pages: [SubPage] image: Media seo: Seo
    translations: [Translation]
  }
  type SlugTarget {
    success: Boolean type: String id: String translations: [Translation] category: CategoryRef article: ArticleEntity
  }
  type Done { success: Boolean }
  input ArticleSearchDTO {
    page: Float size: Float sortBy: String sortOrder: Float categories: [String!] ids: [String!] tags: [String!]
    month: Float
  }
  input ArticleCategorySearchDTO { page: Float size: Float sortBy: String sortOrder: Float name: String }
  input CheckSlugDTO { slug: String! }
  extend type Query {
    cms_article_search(searchDTO: ArticleSearchDTO!): ArticlePage
    cms_article_getBySlug(slug: String!): ArticleEntity
    cms_article_favourites_getByUser(page: Float!, size: Float!, category: String): ArticlePage
    cms_articleCategory_getBySlug(slug: String!): ArticleCategory
    cms_page_getBySlug(slug: String!): ContentPage
    cms_articleCategory_search(searchDTO: ArticleCategorySearchDTO!): ArticleCategoryPage
    cms_article_checkIfArticleOrCategory(args: CheckSlugDTO!): SlugTarget
    cms_admin_article_getById(id: String!): ArticleEntity
  }
  extend type Mutation {
    cms_article_favourites_add(articleId: String!): Done
    cms_article_favourites_remove(articleId: String!): Done
  }
`;

const SOURCES = {
  en: 'Agrees with the public advice of',
  hi: 'इनकी सलाह से मेल खाता है:',
};

// How the server tells what lies in the files, in the language of the call

const mediaOf = (photo: Photo | undefined) => photo && photoFile(photo);
const photoOf = ({ slug, tags, subCategory }: Article) =>
  photoFor('articles', slug) ?? photoAbout(...tags, subCategory);

const rootOf = ({ slug, parent }: Category) => parent ?? slug;

function categoryReference(slug: string | undefined) {
  const category = slug && categoryOf(slug);
  if (!category) return undefined;
  const { parent, name } = category;
  return {
    id: category.slug,
    slug: category.slug,
    name: inWords(name),
    language: spokenLanguage(),
    parentCategoryId: parent,
    rootCategoryId: rootOf(category),
  };
}

function articleFrom(article: Article) {
  const { slug, title, text, updatedDate, tags, subCategory, reviewedAgainst } = article;
  const language = spokenLanguage();
  const image = mediaOf(photoOf(article));
  const other = language === 'hi' ? 'en' : 'hi';
  return {
    id: slug,
    slug,
    title: escaped(inWords(title)),
    content: () =>
      `${htmlOf(inWords(text))}<p><small>${SOURCES[language]} ${escaped(reviewedAgainst.join(', '))}</small></p>`,
    language,
    active: true,
    deleted: false,
    createdDate: updatedDate,
    updatedDate,
    image,
    seo: { title: inWords(title), ogImage: image },
    primaryCategory: categoryReference(subCategory),
    primaryCategoryId: subCategory,
    categories: () => [...new Set(article.categories)].map(categoryReference),
    tags: tags.map((tag) => ({ id: tag, slug: tag })),
    isMedicallyReviewed: false,
    isExpertInvolved: false,
    translations: [{ language: other, id: slug, slug, title: escaped(title[other]) }],
  };
}

const OPEN = { en: 'Open in Wrenfold', hi: 'Wrenfold में खोलें' };

/** What a shared link shows to whoever doesn't have the app. Nothing where there is no such article. */
export function articlePage(slug: string) {
  const article = articles.get(slug);
  if (!article) return undefined;
  const { title, content, image } = articleFrom(article);
  const language = spokenLanguage();
  const picture = image ? `<img src="/files/${image.thumbnailLarge}" alt="${escaped(image.name)}">` : '';
  const link = `<p><a href="/article-detail?slug=${slug}">${OPEN[language]}</a></p>`;
  return pageInHtml(title, picture + content() + link, language);
}

function categoryFrom(category: Category): object {
  const { slug, name, description, parent, children } = category;
  const image = mediaOf(photoAbout(slug));
  return {
    id: slug,
    slug,
    name: inWords(name),
    description: description && inWords(description),
    parentCategoryId: parent,
    rootCategoryId: rootOf(category),
    parentCategory: categoryReference(parent),
    rootCategory: categoryReference(rootOf(category)),
    children: () => children.map((child) => categoryFrom(categoryOf(child)!)),
    image,
    seo: { title: inWords(name), ogImage: image },
  };
}

function guideFrom(address: string, { slug, name, sections }: Guide) {
  const image = mediaOf(photoAbout(slug));
  return {
    id: address,
    slug: address,
    title: inWords(name),
    active: true,
    isStaticContent: false,
    module: 'parenting_guide',
    language: spokenLanguage(),
    image,
    articles: [...new Set(sections.flatMap((section) => section.articles))].map((one) =>
      articleFrom(articles.get(one)!),
    ),
    sections: sections.map((section) => ({
      slug: section.slug,
      title: inWords(section.title),
      text: section.text && inWords(section.text),
      ...(section.slug === 'title_section' && { image }),
      articleIds: section.articles,
      order: section.order,
      metadata: { appViewTemplate: section.template },
    })),
    faqs: [],
    pages: [],
    translations: [],
  };
}

// Lists

type Search = Partial<Record<'page' | 'size' | 'sortOrder', number>> & {
  sortBy?: string;
  categories?: string[];
  ids?: string[];
  tags?: string[];
  /** The child's age: what is meant for it comes first. */
  month?: number;
};

async function viewsOf(db: Db) {
  const rows = await db.rows<{ articleId: string; count: number }>`select article_id, count from article_views`;
  return new Map(rows.map(({ articleId, count }) => [articleId, count]));
}

const matches = (wanted: string[] | undefined, has: string[]) =>
  !wanted?.length || wanted.some((one) => has.includes(one));

const OLDEST = Math.max(...[...articles.values()].map(({ toMonth }) => toMonth));

/** For how many months an article is meant, if this is one of them: the fewer, the more it is about just this age. */
function spanAt(month: number, { fromMonth, toMonth }: Article) {
  const isMeant = month >= fromMonth && month <= toMonth;
  return isMeant ? toMonth - fromMonth : Number.MAX_VALUE;
}

async function searchArticles(db: Db, search: Search) {
  const views = await viewsOf(db);
  const viewCount = ({ slug }: Article) => views.get(slug) ?? 0;
  const month = search.month === undefined ? undefined : Math.min(search.month, OLDEST);
  const found = [...articles.values()]
    .filter((article) => matches(search.categories, article.categories))
    .filter(({ slug }) => matches(search.ids, [slug]))
    .filter(({ tags }) => matches(search.tags, tags))
    .sort(
      (one, other) =>
        (month !== undefined && spanAt(month, one) - spanAt(month, other)) ||
        (search.sortBy === 'viewCount'
          ? viewCount(other) - viewCount(one)
          : other.updatedDate.localeCompare(one.updatedDate)) ||
        one.place.localeCompare(other.place),
    );
  if (search.sortOrder === 0) found.reverse();
  const { results, pagination } = pageFrom(found, search);
  return {
    success: true,
    results: results.map((article) => ({ ...articleFrom(article), viewCount: viewCount(article) })),
    pagination,
  };
}

const knownArticle = (id: string) => {
  const article = articles.get(id);
  if (!article) throw refuse(404);
  return article;
};

/** Articles, their categories, the guides made of them, and what each reader has marked. */
export const articlesFeature: Feature = {
  graphql: {
    types,
    fields: {
      cms_article_search: ({ searchDTO }: { searchDTO: Search }, { services }: GraphqlContext) =>
        searchArticles(services.db, searchDTO),

      async cms_article_getBySlug({ slug }: { slug: string }, { services }: GraphqlContext) {
        const article = articles.get(slug);
        if (!article) return null;
        const views = await services.db.row<{ count: number }>`
          insert into article_views as v (article_id, count) values (${slug}, 1)
          on conflict (article_id) do update set count = v.count + 1 returning count`;
        return { ...articleFrom(article), viewCount: views!.count };
      },

      async cms_article_favourites_getByUser(
        { category, ...page }: { page: number; size: number; category?: string },
        { services, user }: GraphqlContext,
      ) {
        const marked = await services.db.rows<{ articleId: string }>`
          select article_id from article_favourites where user_id = ${user.id} order by marked_at desc, article_id`;
        const found = marked
          .flatMap(({ articleId }) => articles.get(articleId) ?? [])
          .filter((article) => !category || article.categories.includes(category));
        const { results, pagination } = pageFrom(found, page);
        return { success: true, results: results.map(articleFrom), pagination };
      },

      async cms_article_favourites_add({ articleId }: { articleId: string }, { services, user }: GraphqlContext) {
        const { slug } = knownArticle(articleId);
        await services.db.rows`
          insert into article_favourites (user_id, article_id, marked_at)
          values (${user.id}, ${slug}, ${services.settings.now()}) on conflict do nothing`;
        return DONE;
      },

      async cms_article_favourites_remove({ articleId }: { articleId: string }, { services, user }: GraphqlContext) {
        await services.db.rows`
          delete from article_favourites where user_id = ${user.id} and article_id = ${articleId}`;
        return DONE;
      },

      cms_articleCategory_getBySlug({ slug }: { slug: string }) {
        const category = categoryOf(slug);
        return category ? categoryFrom(category) : null;
      },

      cms_articleCategory_search({ searchDTO: { name = '', ...page } }: { searchDTO: Search & { name?: string } }) {
        const found = allCategories.filter((category) => isMeant(name, inWords(category.name)));
        return { success: true, results: pageFrom(found, page).results.map(categoryFrom) };
      },

      cms_page_getBySlug({ slug }: { slug: string }) {
        const guide = guides.get(slug);
        return guide ? guideFrom(slug, guide) : null;
      },

      cms_article_checkIfArticleOrCategory({ args: { slug } }: { args: { slug: string } }) {
        const article = articles.get(slug);
        if (article) {
          const told = articleFrom(article);
          return { success: true, type: 'article', id: slug, translations: told.translations, article: told };
        }
        const category = categoryReference(slug);
        return category
          ? { success: true, type: 'category', id: slug, translations: [], category }
          : { success: false, translations: [] };
      },

      /** For editors, who mend files: nobody has an account for it. */
      cms_admin_article_getById() {
        throw refuse(403);
      },
    },
  },

  accountDeleted: ({ db }, userId) => db.rows`delete from article_favourites where user_id = ${userId}`,

  async demo({ services, people }) {
    const minutes = [...['how-much-sleep', 'first-steps', 'picky-eating'].entries()];
    for (const [back, slug] of minutes) {
      await services.db.rows`
        insert into article_favourites (user_id, article_id, marked_at)
        values (${people.ana.id}, ${slug}, ${new Date(services.settings.now().getTime() - back * 60_000)})`;
    }
  },
};
