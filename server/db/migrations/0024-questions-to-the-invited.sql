-- `is_invitation` until the invited person has said yes. So long whoever invites reads what they have typed themselves.
alter table accesses add invited jsonb;
