alter table box add column sold integer not null default 0;
create index box_by_sender on box (send_user_id) where send_user_id is not null;

-- The money that is held for the proposer; to_game_point is the partner's. A trade that has ended was done on a day, or called off:
-- by one of its clubs, or by neither.
alter table trades add column from_game_point integer not null default 0;
alter table trades add column done_on integer;
alter table trades add column called_off_by integer references clubs;

-- The items on offer. While their trade lives they are in no club's stacks.
create table trade_items (
    trade_id integer not null references trades,
    trade_type_id integer not null,
    item_id integer not null,
    item_count integer not null check (item_count > 0),
    primary key (trade_id, trade_type_id, item_id)
) without rowid;
