-- What is sent a second time, because the first answer was lost, is known by this.
alter table community_posts add draft_id text;
alter table community_comments add draft_id text;
create unique index community_posts_draft on community_posts (author_id, draft_id);
create unique index community_comments_draft on community_comments (author_id, draft_id);
