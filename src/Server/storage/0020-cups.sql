-- Nothing ever wrote these.
drop table cup_results;
drop table night_cup_results;

-- The rounds that somebody has come to, with all that closing them needs: that may be long after the tables have forgotten them.
create table cup_rounds (
    kind integer not null,
    round integer not null,
    least_games integer not null,
    last_passing integer not null,
    has_emblems integer not null,
    is_closed integer not null,
    primary key (kind, round)
) without rowid;

create table cup_prizes (
    kind integer not null,
    round integer not null,
    rank_start integer not null,
    rank_end integer not null,
    footballer_id integer not null,
    item_id integer not null,
    cnt integer not null
);

-- The place is a town, an area, a block or 0, as the round has it; the league is that of the group's first player.
create table cup_groups (
    id integer primary key,
    kind integer not null,
    round integer not null,
    place integer not null,
    league integer not null
);
create index cup_groups_by_round on cup_groups (kind, round, place);

-- Record, rank and outcome are written when the round closes; until then they follow from the matches.
create table cup_seats (
    user_id integer not null references clubs,
    kind integer not null,
    cup integer not null,
    phase integer not null,
    round integer not null,
    group_id integer not null references cup_groups,
    is_computer integer not null,
    level integer not null,
    hometown_id integer not null,
    opponent_id integer not null,
    win integer not null,
    lose integer not null,
    draw integer not null,
    goal_diff integer not null,
    played_at integer not null,
    ranking integer not null,
    passed integer,
    is_closed integer not null,
    result_viewed integer not null,
    primary key (user_id, kind, cup, phase)
) without rowid;
create index cup_seats_by_group on cup_seats (group_id);
create index cup_seats_by_cup on cup_seats (kind, cup);

-- The matches of open rounds, each for the one club that played it. Those of computer-run clubs may lie ahead.
create table cup_matches (
    group_id integer not null references cup_groups,
    user_id integer not null references clubs,
    opponent_id integer not null references clubs,
    margin integer not null,
    played_at integer not null
);
create index cup_matches_by_group on cup_matches (group_id, user_id);
