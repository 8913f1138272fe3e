-- A table could name an award of nothing. Its entry kept a club from opening its in-box.
delete from box where target_id = 0;
