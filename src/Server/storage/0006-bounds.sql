-- Nobody reads where players went to look.
drop table visits;

-- What was asked lately: nothing is done twice. Requests that need no session stand under user 0.
alter table answered rename to answered_before;
create table answered (
    user_id integer not null,
    hash blob not null,
    sent_at real not null,
    answered_at integer not null,
    primary key (user_id, hash)
) without rowid;
create index answered_by_time on answered (answered_at);
insert into answered select user_id, hash, 0, unixepoch() from answered_before union all select 0, hash, 0, unixepoch() from entries;
drop table answered_before;
drop table entries;

-- Wrong passwords for moving a club, by the device that tried them.
create table guesses (
    user_id integer not null references accounts,
    device blob not null,
    tries integer not null,
    barred_at integer not null,
    primary key (user_id, device)
) without rowid;

-- The last clubs that the league has offered to each as opponents.
create table offers (
    id integer primary key autoincrement,
    user_id integer not null references clubs,
    opponent_id integer not null references clubs,
    unique (user_id, opponent_id)
);
