import { useState } from 'react';
import { toggled } from '@/foundation/helpers';

/** Songs that stand in for those to come: all read alike, and their names tell them apart. */
const SONGS = ['Sleep baby lullaby', 'Sleep baby dwedd', 'Sleep baby we', 'Sleep baby sd'];

export interface Song {
  name: string;
  isLiked: boolean;
}

/** So many songs, each with a heart that lasts as long as the page. */
export function useSongs(count = SONGS.length) {
  const [liked, setLiked] = useState<string[]>([]);
  const songs: Song[] = SONGS.slice(0, count).map((name) => ({ name, isLiked: liked.includes(name) }));
  const like = ({ name }: Song) => setLiked((names) => toggled(names, name));
  return { songs, like };
}
