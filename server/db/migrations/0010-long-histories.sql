-- The home screen and every page of the timeline count all that has happened: the index alone tells.
drop index activities_time;
create index activities_time on activities (baby_id, start_at desc, id) include (type, sub_type, status);
-- That hardly any record lasts longer than a day has to be known, or a range of days is read from the birth on.
create statistics activities_length on (end_at - start_at) from activities;
analyze activities;
