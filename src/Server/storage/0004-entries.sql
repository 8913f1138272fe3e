-- What was asked by devices that have no session yet: nothing of that is done twice either.
create table entries (
    hash blob primary key
) without rowid;
