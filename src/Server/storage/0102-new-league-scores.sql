-- The lower leagues ask for fewer points than they did, the higher ones for more. Whoever has enough by now, or had half of what such a
-- higher one asked for, goes up at his next arrival.
with needed(league_id, points) as (values
    (2, 9), (3, 9), (4, 9), (5, 9), (6, 12), (7, 12), (8, 12), (9, 15),
    (10, 38), (11, 45), (12, 53), (13, 60), (14, 68), (15, 75), (16, 84), (17, 95), (18, 108))
insert or ignore into promotions (user_id, league_id)
select id, league_id from clubs join needed using (league_id) where is_computer = 0 and league_point >= points;
