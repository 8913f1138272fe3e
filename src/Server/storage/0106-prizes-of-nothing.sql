-- A table could name a prize that there is not. Its entry kept a club from opening its in-box, even when the table was mended.
insert into agenda (kind, about, due_at) values ('clear in-boxes', '{}', 0);
