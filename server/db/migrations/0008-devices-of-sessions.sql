-- Every session that ends looks for its device.
create index devices_session on devices (session_id);
