-- Where what a form sends is stored: sent again, because the answer was lost, it takes the place of what is there.
create table drafts (
  key text primary key,                         -- a hash of who sends what, about what, under which id
  record_id text,
  content text,                                 -- a hash of what came last
  sent_at timestamptz not null
);
alter table activities drop column draft_id;
alter table babies drop column draft_id;
alter table routines drop column draft_id;
alter table appointments drop column draft_id;
alter table community_posts drop column draft_id;
alter table community_comments drop column draft_id;
alter table consultations drop column draft_id;
alter table consultation_messages drop column draft_id;
alter table assistant_questions drop column draft_id;
