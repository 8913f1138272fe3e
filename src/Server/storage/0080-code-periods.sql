-- A weekly code comes round again, so its use counts for one period of its campaign, named by the period's start.
-- Earlier uses get the start of the campaigns that are always open: there they go on counting.
create table used_codes_by_period (
    user_id integer not null references clubs,
    campaign text not null,
    period text not null,
    code text not null,
    primary key (user_id, campaign, period, code)
) without rowid;

insert into used_codes_by_period select user_id, campaign, '2000-01-01 00:00:00', code from used_codes;
drop table used_codes;
alter table used_codes_by_period rename to used_codes;
