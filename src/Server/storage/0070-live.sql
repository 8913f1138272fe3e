-- Rooms of live tournaments, from their opening until a day after their end.
create table live_rooms (
    id integer primary key autoincrement,
    room_key integer not null unique,
    code text not null,
    name text not null,
    type integer not null,
    is_private integer not null,
    size integer not null,
    regulation integer not null,
    stake integer not null,
    host_id integer not null references clubs,
    state integer not null,
    is_expired integer not null,
    closes_at integer not null
);
create index live_rooms_by_state on live_rooms (state);

-- Whoever has come into a room, also when he is gone again.
create table live_members (
    id integer primary key autoincrement,
    room_id integer not null references live_rooms on delete cascade,
    user_id integer not null references clubs,
    session text not null unique,
    presence integer not null,
    is_computer integer not null,
    is_watching integer not null,
    staked integer not null,
    has_started integer not null,
    has_saved integer not null
);
create unique index live_members_by_room on live_members (room_id, user_id);
create index live_members_by_club on live_members (user_id, presence);

-- The brackets: a club stands in every slot that it has reached.
create table live_slots (
    id integer primary key autoincrement,
    room_id integer not null references live_rooms on delete cascade,
    number integer not null,
    kind integer not null,
    entrant_id integer not null,
    state integer not null,
    goals integer,
    conceded integer,
    deadline integer not null,
    rematches integer not null,
    is_late integer not null
);
create index live_slots_by_room on live_slots (room_id);

create table live_campaigns (
    user_id integer not null references clubs,
    campaign_id integer not null,
    progress integer not null,
    is_told integer not null,
    primary key (user_id, campaign_id)
) without rowid;
