-- outside a transaction
-- A search reads each post that has its letters in some order: to put them into shape anew took most of the time.
alter table community_posts add column if not exists letters text
  generated always as (sought_letters(title || ' ' || content)) stored;
drop index concurrently if exists community_posts_sought;
create index concurrently community_posts_sought on community_posts using gin (letters gin_trgm_ops);
drop index concurrently if exists community_posts_letters;

-- Members stand by their names: without it all that a letter finds were read for the first ten.
drop index concurrently if exists users_by_name;
create index concurrently users_by_name on users (lower(display_name), id);
