-- A game of self training costs money too. Its price is kept apart from what was paid, which may be a greater credit.
alter table transactions add column paid_money integer not null default 0;
alter table transactions add column price integer not null default 0;
alter table transactions add column price_money integer not null default 0;
