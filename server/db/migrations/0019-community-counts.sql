-- Once for all reactions that one statement adds or takes away, not for each.
drop trigger community_reactions_counted on community_reactions;
drop function count_comment_reactions;

create function count_comment_reactions() returns trigger language plpgsql as $$
begin
  update community_comments c set reaction_count = c.reaction_count + tg_argv[0]::int * counted.reactions
  from (select comment_id, count(*)::int as reactions from changed where comment_id is not null group by 1) counted
  where c.id = counted.comment_id;
  return null;
end $$;
create trigger community_reactions_given after insert on community_reactions
  referencing new table as changed for each statement execute function count_comment_reactions('1');
create trigger community_reactions_taken after delete on community_reactions
  referencing old table as changed for each statement execute function count_comment_reactions('-1');
