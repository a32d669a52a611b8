-- A question that was sent twice at once stands in the history once.
delete from assistant_questions one using assistant_questions other
where one.user_id = other.user_id and one.draft_id = other.draft_id and one.id > other.id;
create unique index assistant_questions_draft on assistant_questions (user_id, draft_id);
