create table name_favourites (
  user_id integer not null references users on delete cascade,
  name text not null,
  marked_at timestamptz not null,
  primary key (user_id, name)
);
