-- How often clubs have used the recipes that have a limit (period: when the recipe opened).
create table combinations (
    user_id integer not null references clubs,
    recipe_id integer not null,
    period text not null,
    cnt integer not null,
    primary key (user_id, recipe_id, period)
) without rowid;

-- What clubs have taken at the exchange, with price and prize as they were then.
create table exchanges (
    id integer primary key autoincrement,
    user_id integer not null references clubs,
    offer_id integer not null,
    required_item_type integer not null,
    required_item_id integer not null,
    required_item_qty integer not null,
    prize_type integer not null,
    prize_id integer not null,
    prize_name text not null,
    prize_qty integer not null,
    created_at text not null
);
create index exchanges_by_club on exchanges (user_id, offer_id, created_at);

-- Places in the centre have new numbers as items.
update items set item_id = item_id + 10 where item_id between 111 and 113;
update box set target_id = target_id + 10 where target_type = 1 and target_id between 111 and 113;
