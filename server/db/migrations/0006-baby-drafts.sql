-- The form that a baby was added by: sent again because its answer was lost, it is the same baby.
alter table babies add draft_id text;
