-- Whose footballers a club borrows, for cups and for legend missions. Without a row the game chooses.
create table helper_settings (
    user_id integer not null references clubs,
    kind integer not null,
    manual_mode integer not null,
    -- The five places in their order, as a JSON list; 0 is an empty one.
    lenders text not null,
    primary key (user_id, kind)
) without rowid;
