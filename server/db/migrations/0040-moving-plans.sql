-- Plans whose doses have yet to follow somebody to another clock.
create table moving_plans (
  plan_id text primary key references records on delete cascade,
  user_id integer not null references users on delete cascade,
  zone text not null
);
