-- On shirts that are half black or navy, half of each black number was lost. Computer-run clubs had no other.
update clubs set num_color = case json_extract(field_uniform_items, '$.shirt_item_id') when 10805 then '#D8304A' else '#FFFFFF' end
where is_computer = 1 and json_extract(field_uniform_items, '$.shirt_item_id') in (10310, 10609, 10805, 11412);

-- Keepers in black looked like their own men when these changed into black.
update clubs set keeper_uniform_items = json_replace(keeper_uniform_items, '$.shirt_item_id',
    case json_extract(keeper_uniform_items, '$.shirt_item_id') when 15205 then 15001 when 15505 then 15500 else 15003 end)
where is_computer = 1 and json_extract(keeper_uniform_items, '$.shirt_item_id') in (15005, 15205, 15505);
insert or ignore into items (user_id, item_id, cnt)
select id, json_extract(keeper_uniform_items, '$.shirt_item_id'), 1 from clubs
where is_computer = 1 and json_extract(keeper_uniform_items, '$.shirt_item_id') in (15001, 15003, 15500);
