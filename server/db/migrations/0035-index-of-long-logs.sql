-- outside a transaction
-- Databases that began before 23 December 2026 got the second file as it stood then.
alter table activities add column if not exists planned_by integer references users;
drop index concurrently if exists activities_end;
drop index concurrently if exists activities_long;
create index concurrently activities_long on activities (baby_id) where end_at - start_at > interval '1 day';
