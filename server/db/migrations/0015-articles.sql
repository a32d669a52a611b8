-- Articles are files of the server; what people do with them is kept here.
create table article_favourites (
  user_id integer not null references users on delete cascade,
  article_id text not null,
  marked_at timestamptz not null,
  primary key (user_id, article_id)
);
create table article_views (
  article_id text primary key,
  count integer not null
);
