-- Who last changed it after it was made, so that nobody replaces, unseen, what somebody else has just written.
alter table appointments add column updated_by integer references users on delete set null;
alter table records add column updated_by integer references users on delete set null;
