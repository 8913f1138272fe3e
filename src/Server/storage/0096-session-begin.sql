-- Since when somebody has been playing. What players read of it is a date and time, and clocks that are put back show an hour twice.
alter table accounts add column session_at integer not null default 0;
