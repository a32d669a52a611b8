-- Whoever still listens for a session hears nothing more once it has ended, however it did.
create function tell_ended_session() returns trigger language plpgsql as $$
begin
  perform pg_notify('session_ended', old.id);
  return null;
end $$;
create trigger session_ended after delete on sessions for each row execute function tell_ended_session();
