-- A file of this folder runs once in every database, and is never changed afterwards: add another.

CREATE TABLE accounts (
    uid INTEGER PRIMARY KEY,
    login TEXT NOT NULL UNIQUE COLLATE NOCASE,
    password_hash TEXT NOT NULL,
    session_hash BLOB UNIQUE,
    created INTEGER NOT NULL,
    -- What others see; none until the user has chosen it.
    name TEXT UNIQUE COLLATE NOCASE,
    icon INTEGER NOT NULL DEFAULT 1,
    frame INTEGER NOT NULL DEFAULT 0,
    -- The character that he chose at his first login; 0 before.
    starter INTEGER NOT NULL DEFAULT 0,
    exp INTEGER NOT NULL DEFAULT 0,
    coin INTEGER NOT NULL CHECK (coin >= 0),
    cash INTEGER NOT NULL CHECK (cash >= 0),
    credit INTEGER NOT NULL,
    rank_stage INTEGER NOT NULL
);

CREATE TABLE characters (
    uid INTEGER NOT NULL REFERENCES accounts,
    id INTEGER NOT NULL,
    exp INTEGER NOT NULL DEFAULT 0,
    -- 0 is the character's own look.
    skin INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (uid, id)
);
