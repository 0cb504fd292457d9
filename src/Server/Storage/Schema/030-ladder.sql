-- How an account has done in a season in which it has played. Its present stage is accounts.rank_stage.
CREATE TABLE standings (
    uid INTEGER NOT NULL REFERENCES accounts,
    season INTEGER NOT NULL,
    star INTEGER NOT NULL,
    -- A digit for each match of the series for promotion, 1 for a win.
    series TEXT NOT NULL,
    streak INTEGER NOT NULL,
    best_streak INTEGER NOT NULL,
    -- The stage for which the season's reward was paid; none until then.
    final_stage INTEGER,
    -- The player has been told of that reward.
    is_told INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (uid, season)
);

CREATE TABLE ranked_games (
    id INTEGER PRIMARY KEY,
    uid INTEGER NOT NULL REFERENCES accounts,
    season INTEGER NOT NULL,
    ended INTEGER NOT NULL,
    character INTEGER NOT NULL,
    won INTEGER NOT NULL,
    -- The RankedGame, as JSON.
    figures TEXT NOT NULL
);

CREATE INDEX ranked_games_of_account ON ranked_games (uid, season);
