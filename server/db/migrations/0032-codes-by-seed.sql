-- A code of four digits is soon found by its hash: now it isn't stored at all.
delete from codes;
alter table codes rename column hash to seed;
