-- What a family does for a baby at the same time of every day. The logs that answer an item name it.
create table routines (
  id text primary key,
  baby_id text not null references babies on delete cascade,
  user_id integer not null references users,
  activity_type text not null,
  other_activity_type text not null,            -- the kind of feed, or which of the other activities
  title text not null,
  time text not null,                           -- on the clock of whoever made it, and so are the days
  first_day text not null,
  last_day text not null,
  draft_id text,
  remind_at timestamptz,                        -- null: never again
  created_at timestamptz not null,
  check (first_day <= last_day)
);
create index routines_day on routines (baby_id, last_day);
create index routines_due on routines (remind_at) where remind_at is not null;
create index activities_routine on activities (routine_id) where routine_id is not null;
