-- A range of days finds its records by their start; these few may have begun long before it.
create index activities_long on activities (baby_id) where end_at - start_at > interval '1 day';

-- Whoever planned a dose keeps a say in it when somebody else has given it.
alter table activities add planned_by integer references users;

-- What a family tracks for a baby, in its own order.
create table tracked_types (
  id text primary key,
  baby_id text not null references babies on delete cascade,
  slug text not null,
  title text,                                   -- of the family's own types; the others are worded in every language
  icon text,
  color text,
  track_amount boolean not null,
  track_duration boolean not null,
  track_reaction boolean not null,
  active boolean not null default true,
  position integer not null,
  unique (baby_id, slug)
);

create table activity_reminders (
  id text primary key,
  baby_id text not null references babies on delete cascade,
  user_id integer not null references users on delete cascade,
  activity_type text not null,
  sub_activity_type text not null default '',
  is_on boolean not null,
  reminder jsonb not null,
  started_at timestamptz not null,
  next_at timestamptz,                          -- null: never again
  unique (baby_id, activity_type, sub_activity_type)
);
create index activity_reminders_due on activity_reminders (next_at) where next_at is not null;
