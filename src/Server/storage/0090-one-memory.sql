-- What was asked lately is remembered for all clubs together: whoever caught a request must not send it again in a session of his own.
drop index answered_by_time;
alter table answered rename to answered_before;
create table answered (
    hash blob primary key,
    sent_at real not null,
    answered_at integer not null
) without rowid;
create index answered_by_time on answered (answered_at);
insert into answered select hash, max(sent_at), max(answered_at) from answered_before group by hash;
drop table answered_before;
