-- By whose clock it is done: that of its maker, until the main parent takes it along to another one.
alter table routines add zone text not null default 'UTC';
update routines r set zone = u.timezone from users u where u.id = r.user_id and u.timezone is not null;
