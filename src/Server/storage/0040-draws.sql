-- Each play of a footballer draw. first_day: the day whose first price it has used up; is_campaign: it had a campaign's first price.
create table draw_plays (
    id integer primary key autoincrement,
    user_id integer not null references clubs,
    gacha_group_id integer not null,
    first_day integer,
    is_campaign integer not null,
    played_at text not null
);
create index draw_plays_by_club on draw_plays (user_id, gacha_group_id, played_at);

create table drawn_footballers (
    id integer primary key autoincrement,
    user_id integer not null references clubs,
    gacha_group_id integer not null,
    pc_footballer_id integer not null,
    rarity_id integer not null,
    payment_type integer not null,
    price integer not null,
    created_at text not null
);
create index drawn_footballers_by_club on drawn_footballers (user_id, id);

create table machine_plays (
    id integer primary key autoincrement,
    user_id integer not null references clubs,
    item_gacha_id integer not null,
    played_at text not null
);
create index machine_plays_by_club on machine_plays (user_id, item_gacha_id, played_at);

-- The reward is 0 for a machine's bonus.
create table drawn_items (
    id integer primary key autoincrement,
    user_id integer not null references clubs,
    item_gacha_id integer not null,
    item_gacha_reward_id integer not null,
    item_id integer not null,
    item_count integer not null,
    created_at text not null
);
create index drawn_items_by_club on drawn_items (user_id, id);
