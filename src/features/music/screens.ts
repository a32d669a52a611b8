import { screen } from '@/components/screen';

export const screens = {
  Music_Library: screen(() => import('./MusicHomeScreen')),
  Discover_list: screen(() => import('./SongListScreen')),
  Top_Songs_list: screen(() => import('./SongListScreen')),
  Favourite_list: screen(() => import('./SongListScreen')),
  Playlist: screen(() => import('./PlaylistsScreen')),
  Playlist_Songs_List: screen(() => import('./PlaylistSongsScreen')),
  Edit_Playlist: screen(() => import('./PlaylistSongsScreen')),
  Now_Playing: screen(() => import('./NowPlayingScreen')),
};
