-- When a family hears of its next vaccinations.
create table vaccination_reminders (
  baby_id text primary key references babies on delete cascade,
  next_at timestamptz not null
);
create index vaccination_reminders_due on vaccination_reminders (next_at);

-- No schedule came with the countries that were chosen so far, and not all of them have one: families choose again.
update babies set vaccination_region = null;
