-- Whoever answers parents here.
create table consultants (
  user_id integer primary key references users on delete cascade,
  expertise text not null,
  experience_years text not null default '',
  registration_id text not null default ''
);
create table consultations (
  id text primary key,
  baby_id text not null references babies on delete cascade,
  user_id integer not null references users on delete cascade,
  doctor_id integer references consultants on delete set null,
  speciality text not null,
  status text not null,
  payment_status text not null,
  fee integer not null,
  currency text not null,
  payment_details text,                         -- what the parent wrote about the payment, until somebody has looked
  description text not null,
  symptoms text[] not null,
  medical_history text[] not null,
  appointment_at timestamptz,
  meeting_link text,
  expires_at timestamptz,                       -- after it the doctor takes no more questions
  prescription_id text,
  draft_id text,
  created_at timestamptz not null,
  updated_at timestamptz not null
);
create index consultations_user on consultations (user_id, updated_at desc, id);
create unique index consultations_draft on consultations (user_id, draft_id);
create table consultation_messages (
  id text primary key,
  consultation_id text not null references consultations on delete cascade,
  user_id integer not null references users on delete cascade,
  content text not null,
  draft_id text,
  at timestamptz not null
);
create index consultation_messages_time on consultation_messages (consultation_id, at desc, id);
create unique index consultation_messages_draft on consultation_messages (consultation_id, draft_id);

-- For these people alone, in place of everybody with access to the baby.
alter table file_uses add seen_by integer[];
