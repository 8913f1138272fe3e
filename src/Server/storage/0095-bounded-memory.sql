-- What was asked is numbered for each sender, a club or a household: only his last requests are remembered.
alter table answered add column sender text not null default '';
alter table answered add column number integer not null default 0;
create index answered_by_sender on answered (sender, number);
