-- What players have answered on the page of questions.
create table surveys (
    user_id integer primary key references accounts,
    answers text not null,
    answered_at integer not null
);
