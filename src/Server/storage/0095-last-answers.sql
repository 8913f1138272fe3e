-- What each club's last request was answered. If that got lost on the way, the game asks again and hears the same.
create table last_answers (
    user_id integer primary key references accounts,
    hash blob not null,
    code integer not null,
    reply blob not null
);
