-- Recipes are files of the server; what people do with them is kept here.
create table recipe_favourites (
  user_id integer not null references users on delete cascade,
  recipe_id text not null,
  marked_at timestamptz not null,
  primary key (user_id, recipe_id)
);
create table recipe_views (
  recipe_id text primary key,
  count integer not null
);
