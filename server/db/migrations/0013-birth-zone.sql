-- A date of birth is a date: it is read by the clock of where it was written down, whoever reads it.
alter table babies add birth_zone text not null default 'UTC';
update babies b set birth_zone = u.timezone
from accesses a join users u on u.id = a.user_id
where a.baby_id = b.id and a.type = 'primary' and u.timezone is not null;
