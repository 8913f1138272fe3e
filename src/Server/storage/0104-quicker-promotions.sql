-- Leagues 10 to 12 ask for fewer points than they did. Whoever has enough by now goes up at his next arrival.
with needed(league_id, points) as (values (10, 75), (11, 126), (12, 186))
insert or ignore into promotions (user_id, league_id)
select id, league_id from clubs join needed using (league_id) where is_computer = 0 and league_point >= points;
