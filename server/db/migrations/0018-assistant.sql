create table assistant_questions (
  id uuid primary key,
  user_id integer not null references users on delete cascade,
  -- Made by the phone: a question that comes a second time has its answer already.
  draft_id text,
  question text not null,
  answer text not null,
  asked_at timestamptz not null,
  -- The next question is understood without this one.
  is_over boolean not null default false
);
create index on assistant_questions (user_id, asked_at desc);
