-- What is to happen later. The wait is null for a moment of the calendar.
create table agenda (
    id integer primary key,
    kind text not null,
    about text not null,
    due_at integer not null,
    wait integer,
    unique (kind, about)
);
create index agenda_by_time on agenda (due_at, id);

-- The last days on which clubs had what they may have once a day.
create table used_days (
    id integer primary key autoincrement,
    user_id integer not null references clubs,
    purpose text not null,
    day integer not null,
    unique (user_id, purpose, day)
);
insert into used_days (user_id, purpose, day) select user_id, 'bonus', login_day from accounts;

-- The beginners' missions whose awards were sent.
create table mission_awards (
    user_id integer not null references clubs,
    award_id integer not null,
    primary key (user_id, award_id)
) without rowid;
