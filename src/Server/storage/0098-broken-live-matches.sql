-- Whoever closed the game at half-time could play a live match until he liked the score. Now he gets it back once in a pair.
alter table live_slots add column has_broken_off integer not null default 0;
