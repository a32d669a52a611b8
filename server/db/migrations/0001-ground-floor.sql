create table users (
  id integer generated always as identity primary key,
  email text,                                   -- null once the account is deleted
  email_verified boolean not null default false,
  alternate_email text,
  password_hash text,                           -- null: signs in by code or provider
  password_change_required boolean not null default false,
  google_id text unique,
  apple_id text unique,
  role integer not null default 2,
  on_boarded boolean not null default false,
  first_name text not null,
  last_name text not null default '',
  display_name text not null,
  gender text,
  dob date,
  phone_number text,
  bio text,
  relation text,
  timezone text,
  home_address jsonb,
  billing_address jsonb,
  default_units jsonb not null default '[]',
  created_at timestamptz not null default now(),
  deleted_at timestamptz
);
create unique index users_email on users (lower(email));

create table sessions (
  id text primary key,
  user_id integer not null references users on delete cascade,
  created_at timestamptz not null
);
create index sessions_user on sessions (user_id);

create table tokens (
  hash text primary key,
  session_id text not null references sessions on delete cascade,
  kind text not null check (kind in ('access', 'refresh')),
  expires_at timestamptz not null
);
create index tokens_session on tokens (session_id);
create index tokens_expiry on tokens (expires_at);

-- One-time codes sent by mail, and the tokens that they are exchanged for.
create table codes (
  address text not null,
  purpose text not null,
  hash text not null,
  tries integer not null default 0,
  sent_at timestamptz not null,
  expires_at timestamptz not null,
  primary key (address, purpose)
);
create table password_resets (
  hash text primary key,
  user_id integer not null references users on delete cascade,
  expires_at timestamptz not null
);

create table devices (
  unique_id text primary key,
  user_id integer references users on delete set null,
  session_id text references sessions on delete set null,
  push_token text unique,
  data jsonb not null,
  seen_at timestamptz not null
);
create index devices_user on devices (user_id);

create table limits (
  key text primary key,
  count integer not null,
  resets_at timestamptz not null
);

create table babies (
  id text primary key,
  first_name text not null,
  last_name text not null default '',
  dob timestamptz not null,
  gender text not null check (gender in ('female', 'male')),
  blood_group text not null default '',
  is_normal_delivery boolean not null default true,
  is_born_pre_term boolean not null default false,
  ga_at_delivery double precision not null default 40,
  at_birth jsonb not null,
  vaccination_region text,
  created_at timestamptz not null
);

create table accesses (
  id text primary key,
  baby_id text not null references babies on delete cascade,
  user_id integer not null references users on delete cascade,
  type text not null check (type in ('primary', 'guardian', 'caregiver')),
  relation text not null,
  active boolean not null default true,
  created_at timestamptz not null,
  unique (baby_id, user_id)
);
create unique index accesses_one_primary on accesses (baby_id) where type = 'primary';
create index accesses_user on accesses (user_id);

-- Everything that is logged for a baby.
create table activities (
  id text primary key,
  baby_id text not null references babies on delete cascade,
  type text not null,
  sub_type text not null default '',            -- feed type, slug of another activity
  status text not null default 'completed' check (status in ('pending', 'completed', 'not_complete')),
  start_at timestamptz not null,
  end_at timestamptz not null,
  at_birth boolean not null default false,      -- moves with the date of birth
  parent_id text references activities on delete cascade,
  routine_id text,
  notes text not null default '',
  data jsonb not null default '{}',             -- the sub-record named by the type, and `details`
  created_by integer not null references users,
  created_at timestamptz not null,
  updated_by integer references users,
  updated_at timestamptz not null,
  check (end_at >= start_at)
);
create index activities_time on activities (baby_id, start_at desc, id);
create index activities_type on activities (baby_id, type, start_at desc, id);
create index activities_parent on activities (parent_id);

-- Records that need no table of their own.
create table records (
  id text primary key,
  kind text not null,
  baby_id text references babies on delete cascade,
  user_id integer not null references users on delete cascade,
  at timestamptz not null,
  data jsonb not null,
  created_at timestamptz not null,
  updated_at timestamptz not null
);
create index records_baby on records (baby_id, kind, at desc, id);
create index records_user on records (user_id, kind, at desc, id);

create table files (
  id integer generated always as identity primary key,
  filename text not null unique,
  user_id integer references users on delete set null,
  type text not null,
  size integer not null,
  for_type integer,                             -- null until registered
  name text,
  data jsonb not null,                          -- thumbnails, measures, colour
  created_at timestamptz not null
);
create index files_user on files (user_id);

-- A file lives as long as something uses it.
create table file_uses (
  owner_id text not null,                       -- id of the record, of the baby, or "user:<id>"
  file_id integer not null references files on delete cascade,
  position integer not null,
  baby_id text references babies on delete cascade,
  source text,
  primary key (owner_id, file_id)
);
create index file_uses_file on file_uses (file_id);
create index file_uses_baby on file_uses (baby_id);

create table notifications (
  id text primary key,
  user_id integer not null references users on delete cascade,
  title text not null,
  body text,
  action text not null,
  payload jsonb not null,
  at timestamptz not null,
  is_read boolean not null default false
);
create index notifications_user on notifications (user_id, at desc, id);

-- One row that every running app follows.
create table app_status (
  single boolean primary key default true check (single),
  data jsonb not null
);
insert into app_status (data) values ('{}');
create function tell_app_status() returns trigger language plpgsql as $$
begin
  perform pg_notify('app_status', '');
  return null;
end $$;
create trigger app_status_changed after update on app_status for each statement execute function tell_app_status();
