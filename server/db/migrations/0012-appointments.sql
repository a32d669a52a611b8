-- Visits to doctors and the family's own dates. A series is a row that no list shows: its occurrences name it.
create table appointments (
  id text primary key,
  baby_id text not null references babies on delete cascade,
  user_id integer not null references users,
  is_event boolean not null,
  is_series boolean not null default false,
  rule jsonb,                                   -- of a series
  skipped text[] not null default '{}',         -- days on which an occurrence of the series was cancelled
  series_id text references appointments on delete set null,
  planned_on text,                              -- the day that the rule gave an occurrence, wherever it was moved since
  start_at timestamptz not null,
  is_checked_in boolean not null default false,
  parent_id text references appointments on delete set null,  -- the visit that this one follows up
  data jsonb not null,
  links jsonb not null default '{}',            -- ids of the records that belong to the visit
  draft_id text,
  remind_at timestamptz,
  created_at timestamptz not null,
  updated_at timestamptz not null
);
create index appointments_time on appointments (baby_id, start_at, id);
create index appointments_series on appointments (series_id);
create index appointments_parent on appointments (parent_id);
create index appointments_doctor on appointments ((data ->> 'doctorId'));
create index appointments_due on appointments (remind_at) where remind_at is not null;
