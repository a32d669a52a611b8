-- Each look at the app counts unread messages and asks for popups, however full the inbox is.
create index notifications_unread on notifications (user_id, action) where not is_read;
create index notifications_popups on notifications (user_id) where action = 'trigger_popup';
-- Reminders are among these, and old ones go.
create index notifications_old on notifications (at) where action = 'open_module_details';
