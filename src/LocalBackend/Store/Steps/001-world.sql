-- Times are Unix milliseconds, flags 0 or 1, ids a letter and 16 hex digits.

CREATE TABLE meta (
    name TEXT PRIMARY KEY,
    value ANY NOT NULL
) STRICT;

-- Everybody with a team: those who play here, and the persons of the world, who are made up.
CREATE TABLE accounts (
    id TEXT PRIMARY KEY,
    person INTEGER NOT NULL DEFAULT 0,
    username TEXT UNIQUE COLLATE NOCASE,
    pass_hash TEXT,
    email TEXT,
    name TEXT NOT NULL,
    last_name TEXT NOT NULL DEFAULT '',
    guest INTEGER NOT NULL DEFAULT 0,
    social TEXT UNIQUE,
    team TEXT NOT NULL,
    team_name TEXT NOT NULL GENERATED ALWAYS AS (team ->> 'name') STORED,
    formation TEXT NOT NULL,
    look TEXT NOT NULL,
    renamed_at INTEGER,
    coins INTEGER NOT NULL CHECK (coins >= 0),
    bonds INTEGER NOT NULL CHECK (bonds >= 0),
    rating INTEGER NOT NULL DEFAULT 0 CHECK (rating >= 0),
    max_rating INTEGER NOT NULL DEFAULT 0,
    wins INTEGER NOT NULL DEFAULT 0,
    draws INTEGER NOT NULL DEFAULT 0,
    losses INTEGER NOT NULL DEFAULT 0,
    xp INTEGER NOT NULL DEFAULT 0,
    last_win_pack INTEGER NOT NULL DEFAULT 0,
    division INTEGER NOT NULL DEFAULT 0,
    tutorial_done INTEGER NOT NULL DEFAULT 0,
    created_at INTEGER NOT NULL,
    seen_at INTEGER NOT NULL
) STRICT;

CREATE TABLE sessions (
    refresh_hash BLOB PRIMARY KEY,
    account TEXT NOT NULL REFERENCES accounts,
    created_at INTEGER NOT NULL
) STRICT;

CREATE TABLE items (
    account TEXT NOT NULL REFERENCES accounts,
    item_id TEXT NOT NULL,
    count INTEGER NOT NULL CHECK (count >= 0),
    category TEXT NOT NULL,
    name TEXT NOT NULL,
    description TEXT NOT NULL DEFAULT '',
    countable INTEGER NOT NULL DEFAULT 0,
    metadata TEXT NOT NULL,
    PRIMARY KEY (account, item_id)
) STRICT;

CREATE TABLE packs (
    id TEXT PRIMARY KEY,
    account TEXT NOT NULL REFERENCES accounts,
    type INTEGER NOT NULL,
    origin INTEGER NOT NULL,
    slot INTEGER NOT NULL,
    created_at INTEGER NOT NULL,
    unlock_start INTEGER,
    unlock_ms INTEGER NOT NULL
) STRICT;
CREATE INDEX packs_of_account ON packs (account);

-- Two rows a pair, one for each side's view.
CREATE TABLE friends (
    account TEXT NOT NULL REFERENCES accounts,
    friend TEXT NOT NULL REFERENCES accounts,
    seen_at INTEGER NOT NULL DEFAULT 0,
    last_message_at INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (account, friend)
) STRICT;

CREATE TABLE requests (
    kind TEXT NOT NULL CHECK (kind IN ('friend', 'match')),
    sender TEXT NOT NULL REFERENCES accounts,
    receiver TEXT NOT NULL REFERENCES accounts,
    created_at INTEGER NOT NULL,
    accepted_at INTEGER,
    PRIMARY KEY (kind, sender, receiver)
) STRICT;
CREATE INDEX requests_of_receiver ON requests (receiver);

CREATE TABLE messages (
    id INTEGER PRIMARY KEY,
    sender TEXT NOT NULL REFERENCES accounts,
    receiver TEXT NOT NULL REFERENCES accounts,
    text TEXT NOT NULL,
    sent_at INTEGER NOT NULL
) STRICT;
CREATE INDEX messages_of_pair ON messages (sender, receiver);

CREATE TABLE events (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    account TEXT NOT NULL REFERENCES accounts,
    type TEXT NOT NULL,
    sender TEXT REFERENCES accounts,
    text TEXT NOT NULL,
    sent_at INTEGER NOT NULL
) STRICT;
CREATE INDEX events_of_account ON events (account);

CREATE TABLE leagues (
    id TEXT PRIMARY KEY,
    creator TEXT REFERENCES accounts,
    name TEXT NOT NULL,
    texts TEXT NOT NULL,
    passcode TEXT NOT NULL DEFAULT '',
    players INTEGER NOT NULL,
    fee INTEGER NOT NULL,
    cut INTEGER NOT NULL,
    registration_from INTEGER NOT NULL,
    registration_to INTEGER NOT NULL,
    ends_at INTEGER NOT NULL,
    settled INTEGER NOT NULL DEFAULT 0,
    persons TEXT NOT NULL DEFAULT '[]'
) STRICT;

CREATE TABLE league_members (
    league TEXT NOT NULL REFERENCES leagues,
    account TEXT NOT NULL REFERENCES accounts,
    points INTEGER NOT NULL DEFAULT 0,
    wins INTEGER NOT NULL DEFAULT 0,
    draws INTEGER NOT NULL DEFAULT 0,
    losses INTEGER NOT NULL DEFAULT 0,
    place INTEGER,
    collected INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (league, account)
) STRICT;

CREATE TABLE groups (
    round INTEGER NOT NULL,
    division INTEGER NOT NULL,
    nr INTEGER NOT NULL,
    account TEXT NOT NULL REFERENCES accounts,
    coins INTEGER NOT NULL DEFAULT 0,
    settled INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (round, division, nr, account)
) STRICT;
CREATE INDEX groups_of_account ON groups (account);

CREATE TABLE matches (
    id TEXT PRIMARY KEY,
    home TEXT NOT NULL REFERENCES accounts,
    away TEXT NOT NULL REFERENCES accounts,
    kind TEXT NOT NULL CHECK (kind IN ('arena', 'league', 'friendly')),
    origin_id TEXT NOT NULL DEFAULT '',
    home_paid INTEGER NOT NULL DEFAULT 0,
    away_paid INTEGER NOT NULL DEFAULT 0,
    state TEXT NOT NULL DEFAULT 'open' CHECK (state IN ('open', 'settled', 'void')),
    home_goals INTEGER NOT NULL DEFAULT 0,
    away_goals INTEGER NOT NULL DEFAULT 0,
    started_at INTEGER NOT NULL
) STRICT;
CREATE INDEX open_matches ON matches (state) WHERE state = 'open';

CREATE TABLE offers_used (
    account TEXT NOT NULL REFERENCES accounts,
    offer_id TEXT NOT NULL,
    PRIMARY KEY (account, offer_id)
) STRICT;
