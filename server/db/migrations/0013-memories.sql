-- Everybody has favourites of their own.
create table memory_favourites (
  memory_id text not null references records on delete cascade,
  user_id integer not null references users on delete cascade,
  primary key (memory_id, user_id)
);
