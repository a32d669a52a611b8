-- What somebody is known to have written, and whether they take part at all.
create index community_comments_face on community_comments (face, created_at, id);
