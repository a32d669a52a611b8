-- outside a transaction
-- As `soughtLetters` compares them in `contract/rules/names.ts`: both keep to the same letters.
create or replace function sought_letters(text) returns text language sql immutable strict parallel safe as
$$ select regexp_replace(replace(regexp_replace(lower(normalize($1, nfd)), '[\u0300-\u036f\u093c]', '', 'g'),
  U&'\0901', U&'\0902'), '[\u0919\u091e\u0923\u0928\u092e]\u094d', U&'\0902', 'g') $$;

-- Words anywhere in a post or in a member's name.
drop index concurrently if exists community_posts_letters;
create index concurrently community_posts_letters on community_posts
  using gin (sought_letters(title || ' ' || content) gin_trgm_ops);
drop index concurrently if exists community_posts_words;
drop index concurrently if exists users_letters;
create index concurrently users_letters on users using gin (sought_letters(display_name) gin_trgm_ops);
drop index concurrently if exists users_name;
