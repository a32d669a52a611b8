-- The numbers by which clients say what they are and how their user found them.
alter table sessions add device integer, add sub_source integer;
