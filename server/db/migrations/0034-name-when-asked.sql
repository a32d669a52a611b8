-- How the baby was called when a doctor was asked. Whoever doesn't care for it any more learns no new name.
alter table consultations add baby_name text;
update consultations c set baby_name = b.first_name from babies b where b.id = c.baby_id;
alter table consultations alter baby_name set not null;
