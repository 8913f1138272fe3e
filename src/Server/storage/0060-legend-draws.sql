-- What the slot machine gave for a circle, for a player who has to ask again.
create table legend_draws (
    user_id integer not null references clubs,
    legend_circle_id integer not null,
    skill_id integer not null,
    nickname text not null,
    phrases text not null,
    primary key (user_id, legend_circle_id)
) without rowid;
