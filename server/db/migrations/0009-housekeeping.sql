-- When one of the servers is to tidy up again for all of them.
create table housekeeping (
  single boolean primary key default true check (single),
  next_at timestamptz not null
);
insert into housekeeping (next_at) values ('-infinity');
