-- A match against the computer, from the moment at which its player leaves the lobby.
CREATE TABLE matches (
    id INTEGER PRIMARY KEY,
    uid INTEGER NOT NULL REFERENCES accounts,
    begun INTEGER NOT NULL,
    -- What the player said of it, by which a repeated report is known; none until it has ended.
    report TEXT,
    -- The character that he played himself.
    character INTEGER NOT NULL DEFAULT 0,
    won INTEGER NOT NULL DEFAULT 0,
    mvp INTEGER NOT NULL DEFAULT 0,
    -- The coins for the levels that his account reached by it.
    level_coin INTEGER NOT NULL DEFAULT 0
);

CREATE INDEX matches_of_account ON matches (uid);
