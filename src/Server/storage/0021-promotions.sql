-- Players whom a season's end has moved up from a league, and who have not signed in since.
create table promotions (
    user_id integer primary key references clubs,
    league_id integer not null
);
