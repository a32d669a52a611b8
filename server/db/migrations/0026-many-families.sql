-- outside a transaction
-- What a broken start has left of an index is dropped first.
create extension if not exists pg_trgm;

-- Words anywhere in a post or in a member's name.
drop index concurrently if exists community_posts_words;
create index concurrently community_posts_words on community_posts
  using gin (lower(title || ' ' || content) gin_trgm_ops);
drop index concurrently if exists users_name;
create index concurrently users_name on users using gin (lower(display_name) gin_trgm_ops);

-- The few logs of a time that hadn't come. All others are found without reading what is only planned.
drop index concurrently if exists activities_ahead;
create index concurrently activities_ahead on activities (baby_id, start_at)
  where start_at - updated_at > interval '1 day'
    and (status <> 'pending' or type not in ('medicine', 'vaccination', 'milestone'));
