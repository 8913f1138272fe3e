-- What clubs have under way, one of each kind: a match, or trainings that are about to be booked.
create table transactions (
    user_id integer not null references clubs,
    kind integer not null,
    id text not null,
    state integer not null,
    about integer not null,
    paid integer not null,
    answer text,
    primary key (user_id, kind)
) without rowid;

-- What the footballers of a computer-run club were trained to be worth.
alter table clubs add column power integer not null default 0;
update clubs set power = 325 + 20 * league_id where is_computer = 1;
