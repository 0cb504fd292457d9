-- The regular season: an account's level there, the best that it has had, and the three whom others meet.
CREATE TABLE regular_teams (
    uid INTEGER PRIMARY KEY REFERENCES accounts,
    level INTEGER NOT NULL DEFAULT 1,
    best INTEGER NOT NULL DEFAULT 1,
    player1 INTEGER NOT NULL DEFAULT 0,
    player2 INTEGER NOT NULL DEFAULT 0,
    player3 INTEGER NOT NULL DEFAULT 0
);
