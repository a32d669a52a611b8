-- What members report, and why they block somebody, waits at the desk until it was seen.
alter table community_reports add seen_at timestamptz;
alter table community_blocks add seen_at timestamptz;
