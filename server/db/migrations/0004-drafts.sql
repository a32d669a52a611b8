-- The form that a log was sent from: sent again because its answer was lost, it is the same log.
alter table activities add draft_id text;
create unique index activities_draft on activities (baby_id, created_by, draft_id) where draft_id is not null;
