-- By whose clock days are counted, as with routines.
alter table activity_reminders add zone text not null default 'UTC';
update activity_reminders r set zone = u.timezone from users u where u.id = r.user_id and u.timezone is not null;
