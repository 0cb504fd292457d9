-- A stage of the story that an account has cleared.
CREATE TABLE story_stages (
    uid INTEGER NOT NULL REFERENCES accounts,
    stage INTEGER NOT NULL,
    -- The most that one match has earned.
    stars INTEGER NOT NULL,
    first_match INTEGER NOT NULL,
    PRIMARY KEY (uid, stage)
);

-- A reward that an account has taken for so many stars of a chapter.
CREATE TABLE story_rewards (
    uid INTEGER NOT NULL REFERENCES accounts,
    part INTEGER NOT NULL,
    stars INTEGER NOT NULL,
    PRIMARY KEY (uid, part, stars)
);
