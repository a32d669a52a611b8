-- The refresh token that was given for this one. It ends once the new one is used: only then its answer has arrived.
alter table tokens add column replaces text;
