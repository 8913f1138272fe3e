-- Sales and presents of substitutes have left holes on the benches, which nobody could fill.
insert into agenda (kind, about, due_at) values ('fill benches', '{}', 0);
