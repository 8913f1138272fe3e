-- Moments are seconds since 1970 where they are reckoned with (..._at as integer), else the server's own date and time as text.

create table world (
    name text primary key,
    value text not null
) without rowid;

-- The master tables as clients last got them.
create table masters (
    name text primary key,
    version integer not null,
    digest blob not null
) without rowid;

create table clubs (
    id integer primary key autoincrement,
    is_computer integer not null default 0,
    invitation_id text not null unique,
    domain_id integer not null,
    club_name text not null,
    level integer not null,
    supporter_cnt integer not null,
    level_supporter_cnt integer not null,
    emblem_id integer not null,
    hometown_id integer not null,
    league_id integer not null,
    league_point integer not null,
    club_phrases_id1 integer not null,
    club_phrases_id2 integer not null,
    club_phrases_id3 integer not null,
    game_point integer not null,
    money_android integer not null,
    invitation_point integer not null,
    greeting_point integer not null,
    num_color text not null,
    tactical_training_id integer not null,
    training_full_at integer not null,
    match_full_at integer not null,
    legend_full_at integer not null,
    field_uniform_items text not null,
    keeper_uniform_items text not null,
    was_invited integer not null,
    tutorial integer not null,
    tutorial2 text not null,
    help integer not null,
    notified_cup_schedule_id integer not null,
    played_at text not null,
    use_agreement integer not null,
    user_nickname_id integer,
    extra_slot_count integer not null,
    extra_center_headcount integer not null,
    renamed_at integer not null
);
create index clubs_by_league on clubs (league_id desc, league_point desc);
create index clubs_by_hometown on clubs (hometown_id);

-- Who plays a club, and from where. Identifiers and passwords are only known by their digests.
create table accounts (
    user_id integer primary key references clubs,
    device blob not null unique,
    device_model text not null,
    push_token blob,
    session blob unique,
    created_at integer not null,
    founded_at integer,
    login_count integer not null,
    login_day integer not null,
    password blob,
    password_salt blob,
    password_at integer not null default 0,
    password_tries integer not null default 0,
    password_barred_at integer not null default 0,
    moved_at integer not null default 0,
    blacklist_type integer not null default 0,
    is_barred integer not null default 0
);
create index accounts_by_push_token on accounts (push_token);

-- What was asked in the running sessions: nothing is done twice.
create table answered (
    user_id integer not null references accounts,
    hash blob not null,
    primary key (user_id, hash)
) without rowid;

create table footballers (
    id integer primary key autoincrement,
    user_id integer not null references clubs,
    footballer_type integer not null,
    footballer_id integer not null,
    level integer not null,
    is_extra_level integer not null,
    experience integer not null,
    level_experience integer not null,
    bonus_point integer not null,
    kick integer not null, heading integer not null, speed integer not null, toughness integer not null,
    finish integer not null, assist integer not null, control integer not null, defense integer not null,
    strategy integer not null, stamina integer not null, jump integer not null, saving integer not null,
    trade integer not null,
    is_cup_helper integer not null,
    is_legend_helper integer not null,
    can_gift integer not null,
    skill_id1 integer not null, skill_id2 integer not null, skill_id3 integer not null,
    skill_slot_number integer not null,
    updated_at text
);
create index footballers_by_club on footballers (user_id, footballer_type);

-- Footballers made from barcodes.
create table pitchwrights (
    id integer primary key autoincrement,
    code text not null,
    generate_user_id integer not null references clubs,
    initial_level integer not null,
    can_sell integer not null,
    sell_price integer not null,
    can_gift integer not null,
    rarity_id integer not null,
    position_id integer not null,
    nationality_id integer not null,
    name text not null,
    playing_year text not null,
    kick integer not null, heading integer not null, speed integer not null, toughness integer not null,
    finish integer not null, assist integer not null, control integer not null, defense integer not null,
    strategy integer not null, stamina integer not null, jump integer not null, saving integer not null,
    skill_id1 integer not null, skill_id2 integer not null, skill_id3 integer not null,
    appearance text not null
);

-- Line-ups: the usual one, and decks for competitions (number: the cup's).
create table teams (
    user_id integer not null references clubs,
    kind integer not null,
    number integer not null,
    formation_id integer not null,
    user_footballer_id1 integer, user_footballer_id2 integer, user_footballer_id3 integer, user_footballer_id4 integer,
    user_footballer_id5 integer, user_footballer_id6 integer, user_footballer_id7 integer, user_footballer_id8 integer,
    user_footballer_id9 integer, user_footballer_id10 integer,
    user_footballer_id_keeper integer,
    user_footballer_id_bench1 integer, user_footballer_id_bench2 integer, user_footballer_id_bench3 integer,
    user_footballer_id_bench4 integer, user_footballer_id_bench5 integer,
    captain_user_footballer_id integer,
    star_player_user_footballer_id integer,
    primary key (user_id, kind, number)
) without rowid;

create table items (
    user_id integer not null references clubs,
    item_id integer not null,
    cnt integer not null check (cnt > 0),
    primary key (user_id, item_id)
) without rowid;

-- The in-boxes: what waits in them, and what was taken out.
create table box (
    id integer primary key autoincrement,
    user_id integer not null references clubs,
    reason_id integer not null,
    send_user_id integer references clubs,
    target_type integer not null,
    target_id integer not null,
    cnt integer not null,
    stored_at text not null,
    received_at text
);
create index box_by_club on box (user_id, received_at);

create table trainings (
    user_id integer not null references clubs,
    tactical_training_id integer not null,
    status integer not null,
    supporter_cnt integer not null,
    primary key (user_id, tactical_training_id)
) without rowid;

create table league_records (
    user_id integer not null references clubs,
    league_id integer not null,
    win_cnt integer not null,
    lose_cnt integer not null,
    draw_cnt integer not null,
    primary key (user_id, league_id)
) without rowid;

create table league_matches (
    id integer primary key autoincrement,
    user_id integer not null references clubs,
    league_id integer not null,
    opponent_type integer not null,
    opponent_id integer not null,
    opponent_name text not null,
    opponent_emblem_id integer not null,
    user_score integer not null,
    opponent_score integer not null,
    user_scorer_footballer_name text,
    opponent_scorer_footballer_name text,
    created_at text not null
);
create index league_matches_by_club on league_matches (user_id, id);

-- Results of cups: one row a phase, and of night cups, which have but one.
create table cup_results (
    user_id integer not null references clubs,
    cup_number integer not null,
    phase integer not null,
    level integer not null,
    "group" integer not null,
    point integer not null,
    ranking integer not null,
    passed integer,
    win integer not null,
    lose integer not null,
    draw integer not null,
    goal_diff integer not null,
    result_viewed integer not null,
    primary key (user_id, cup_number, phase)
) without rowid;

create table night_cup_results (
    user_id integer not null references clubs,
    night_cup_schedule_id integer not null,
    level integer not null,
    group_no integer not null,
    point integer not null,
    ranking integer not null,
    passed integer,
    win integer not null,
    lose integer not null,
    draw integer not null,
    goal_diff integer not null,
    result_viewed integer not null,
    primary key (user_id, night_cup_schedule_id)
) without rowid;

-- Legend missions: the circles that a club has reached, and the stages of each.
create table legend_circles (
    user_id integer not null references clubs,
    legend_circle_id integer not null,
    legend_schedule_id integer not null,
    circle_number integer not null,
    legend_level integer not null,
    item_id integer,
    entry_viewed integer not null,
    result_viewed integer not null,
    slot_flg integer not null,
    goal_diff integer not null,
    win integer not null,
    lose integer not null,
    draw integer not null,
    primary key (user_id, legend_circle_id)
) without rowid;

create table legend_missions (
    user_id integer not null references clubs,
    legend_mission_id integer not null,
    legend_circle_id integer not null,
    circle_number integer not null,
    mission_number integer not null,
    challenge_cnt integer not null,
    success_cnt integer not null,
    primary key (user_id, legend_mission_id)
) without rowid;

create table nicknames (
    id integer primary key autoincrement,
    user_id integer not null references clubs,
    nickname text not null,
    created_at text not null
);
create index nicknames_by_club on nicknames (user_id);

create table stamp_cards (
    id integer primary key autoincrement,
    user_id integer not null references clubs,
    schedule_id integer not null,
    level_id integer not null,
    day_num integer not null,
    status integer not null,
    last_login_at text not null
);
create index stamp_cards_by_club on stamp_cards (user_id, id);

create table used_codes (
    user_id integer not null references clubs,
    campaign text not null,
    code text not null,
    primary key (user_id, campaign, code)
) without rowid;

create table trades (
    id integer primary key autoincrement,
    alive integer not null,
    status_from integer not null,
    status_to integer not null,
    advance integer not null,
    from_user_id integer not null references clubs,
    from_user_notify integer not null,
    from_user_footballer_id1 integer, from_user_footballer_id2 integer, from_user_footballer_id3 integer,
    to_user_id integer not null references clubs,
    to_user_viewed integer not null,
    to_user_notify integer not null,
    to_user_footballer_id1 integer, to_user_footballer_id2 integer, to_user_footballer_id3 integer,
    to_game_point integer not null,
    created_at text not null
);
create index trades_by_proposer on trades (from_user_id, alive);
create index trades_by_partner on trades (to_user_id, alive);

-- Where players went to look, as their clients tell.
create table visits (
    user_id integer not null references clubs,
    to_id integer not null,
    scene_id integer not null,
    visited_at integer not null
);
