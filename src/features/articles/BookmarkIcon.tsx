import { FavouriteButton } from '@/components/buttons/FavouriteButton';
import { decodeHtmlEntities } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import type { Article } from './documents';
import { useBookmark } from './useFavourites';

interface BookmarkIconProps {
  article: Article;
  /** On a picture it stands on a disc of its own. */
  isOnPicture?: boolean;
}

/** Keeps an article for later, or lets it go. */
export function BookmarkIcon({ article, isOnPicture = false }: BookmarkIconProps) {
  const [isMarked, mark] = useBookmark(article);
  return (
    <FavouriteButton
      icon="bookmark"
      isOn={isMarked}
      isOnPicture={isOnPicture}
      label={localize('articles.bookmark', { title: decodeHtmlEntities(article.title) })}
      onPress={() => mark(!isMarked)}
    />
  );
}
