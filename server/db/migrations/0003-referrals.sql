alter table users add referral_code text unique;
alter table users add referred_by integer references users;
