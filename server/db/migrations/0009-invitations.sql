-- Given to an address that nobody has proved yet: it belongs to whoever does, not to whom the account is now.
alter table accesses add is_invitation boolean not null default false;
update accesses a set is_invitation = true from users u where u.id = a.user_id and not u.email_verified and a.type <> 'primary';
create index password_resets_user on password_resets (user_id);
