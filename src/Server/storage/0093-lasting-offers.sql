-- When an opponent was first offered; 0 once a match was played since. Until then it stays the same for a while.
alter table offers add column offered_at integer not null default 0;
