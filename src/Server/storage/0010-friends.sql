-- The clubs that others can find, ask, greet and play against: their first tutorial is over, and they are not barred.
create view open_clubs as
select * from clubs where tutorial = -1 and id not in (select user_id from accounts where is_barred <> 0);
create index barred_accounts on accounts (user_id) where is_barred <> 0;

-- One row for a pair of clubs: a proposal, or the friendship that came of it.
create table relations (
    proposer_id integer not null references clubs,
    asked_id integer not null references clubs,
    is_accepted integer not null default 0,
    primary key (proposer_id, asked_id),
    check (proposer_id <> asked_id)
) without rowid;
create index relations_by_asked on relations (asked_id);
create unique index relations_by_pair on relations (min(proposer_id, asked_id), max(proposer_id, asked_id));

create table greetings (
    user_id integer not null references clubs,
    day integer not null,
    greeted_id integer not null references clubs,
    is_friend integer not null,
    primary key (user_id, day, greeted_id)
) without rowid;

-- What other clubs have lately done for a club, or said to it.
create table activity (
    id integer primary key autoincrement,
    user_id integer not null references clubs,
    from_user_id integer not null references clubs,
    message_type integer not null,
    message_id text not null,
    created_at text not null
);
create index activity_by_club on activity (user_id, id);

-- Whose code a club has entered.
create table invitations (
    user_id integer primary key references clubs,
    inviter_id integer not null references clubs
);
create index invitations_by_inviter on invitations (inviter_id);
