-- Groups are files of the server; what members do in them is kept here.
create table community_memberships (
  user_id integer not null references users on delete cascade,
  group_id text not null,
  joined_at timestamptz not null,
  primary key (user_id, group_id)
);
create index community_memberships_group on community_memberships (group_id, joined_at desc, user_id);

create table community_follows (
  follower_id integer not null references users on delete cascade,
  following_id integer not null references users on delete cascade,
  followed_at timestamptz not null,
  primary key (follower_id, following_id)
);
create index community_follows_following on community_follows (following_id, followed_at desc);

-- Whom somebody doesn't want to see, by the number that posts show: below 0 it stands for one post without a name.
create table community_blocks (
  user_id integer not null references users on delete cascade,
  blocked_id integer not null,
  comments text not null default '',
  blocked_at timestamptz not null,
  primary key (user_id, blocked_id)
);
create index community_blocks_blocked on community_blocks (blocked_id);

create table community_posts (
  id text primary key,
  stand_in integer generated always as identity,
  author_id integer not null references users on delete cascade,
  group_id text not null,
  is_anonymous boolean not null,
  -- The author as everybody else knows them. Whatever is asked for others goes by this column, never by author_id.
  face integer not null generated always as (case when is_anonymous then -stand_in else author_id end) stored,
  title text not null,
  content text not null,
  language text not null,
  poll_id text unique,
  poll jsonb,
  view_count integer not null default 0,
  created_at timestamptz not null,
  updated_at timestamptz not null
);
create index community_posts_newest on community_posts (created_at desc, id);
create index community_posts_changed on community_posts (updated_at desc, id);
create index community_posts_viewed on community_posts (view_count desc, id);
create index community_posts_group on community_posts (group_id, created_at desc, id);
create index community_posts_face on community_posts (face, created_at desc, id);
create index community_posts_author on community_posts (author_id, created_at desc, id);

create table community_comments (
  id text primary key,
  post_id text not null references community_posts on delete cascade,
  parent_id text references community_comments on delete cascade,
  author_id integer references users on delete cascade,  -- null: taken back, while the answers stand
  face integer,                                          -- as with posts, and the same as that of the post for its author
  content text not null,
  reaction_count integer not null default 0,
  created_at timestamptz not null,
  updated_at timestamptz not null
);
create index community_comments_post on community_comments (post_id, created_at desc, id);
create index community_comments_liked on community_comments (post_id, reaction_count desc, created_at desc, id);
create index community_comments_parent on community_comments (parent_id, created_at, id);
create index community_comments_author on community_comments (author_id, created_at, id);

create table community_reactions (
  user_id integer not null references users on delete cascade,
  post_id text references community_posts on delete cascade,
  comment_id text references community_comments on delete cascade,
  reaction text not null,
  check (num_nonnulls(post_id, comment_id) = 1),
  unique (post_id, user_id),
  unique (comment_id, user_id)
);
create index community_reactions_user on community_reactions (user_id);

create function count_comment_reactions() returns trigger language plpgsql as $$
begin
  if tg_op = 'INSERT' then
    update community_comments set reaction_count = reaction_count + 1 where id = new.comment_id;
  else
    update community_comments set reaction_count = reaction_count - 1 where id = old.comment_id;
  end if;
  return null;
end $$;
create trigger community_reactions_counted after insert or delete on community_reactions
  for each row execute function count_comment_reactions();

create table community_votes (
  post_id text not null references community_posts on delete cascade,
  user_id integer not null references users on delete cascade,
  options text[] not null,
  voted_at timestamptz not null,
  primary key (post_id, user_id)
);

create table community_favourites (
  user_id integer not null references users on delete cascade,
  post_id text not null references community_posts on delete cascade,
  marked_at timestamptz not null,
  primary key (user_id, post_id)
);
create index community_favourites_post on community_favourites (post_id);

create table community_reports (
  user_id integer not null references users on delete cascade,
  post_id text not null references community_posts on delete cascade,
  reason text not null,
  comments text not null,
  reported_at timestamptz not null,
  primary key (user_id, post_id)
);
create index community_reports_post on community_reports (post_id);
