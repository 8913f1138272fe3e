-- Whose friend request a club has declined on a day.
create table declined_clubs (
    user_id integer not null references clubs,
    declined_id integer not null references clubs,
    day integer not null,
    primary key (user_id, declined_id)
) without rowid;
