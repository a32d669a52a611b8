-- Why accounts were deleted: nothing here leads back to them.
create table farewells (
  id text primary key,
  day date not null,
  reason text not null
);
