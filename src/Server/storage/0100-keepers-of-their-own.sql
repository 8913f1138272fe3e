-- Keepers of nine kits stood among the other side's men like one of them. Computer-run clubs had no other.
with changes (men, old, shirt, pants, socks) as (values
    (10003, 15002, 15031, 17005, 18031),
    (10201, 15007, 15034, 17005, 18034),
    (10002, 15206, 15031, 17005, 18031),
    (10506, 15003, 15034, 17005, 18034),
    (11008, 15109, 15031, 17004, 18031),
    (10711, 15000, 15033, 17011, 18033),
    (10000, 15003, 15033, 17005, 18033),
    (10102, 15207, 15031, 17005, 18031),
    (10206, 15304, 15034, 17005, 18034))
update clubs set keeper_uniform_items = json_replace(
    keeper_uniform_items, '$.shirt_item_id', shirt, '$.pants_item_id', pants, '$.socks_item_id', socks)
from changes
where is_computer = 1 and json_extract(field_uniform_items, '$.shirt_item_id') = men
    and json_extract(keeper_uniform_items, '$.shirt_item_id') = old;
insert or ignore into items (user_id, item_id, cnt)
select clubs.id, piece.value, 1 from clubs, json_each(keeper_uniform_items) piece where is_computer = 1 and piece.value > 0;
