-- What the message says in Hindi, where it differs.
alter table notifications add hindi jsonb;
