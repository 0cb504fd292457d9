-- What an account has been given once and does not get again, such as "story/1/6".
CREATE TABLE claims (
    uid INTEGER NOT NULL REFERENCES accounts,
    what TEXT NOT NULL,
    PRIMARY KEY (uid, what)
);

INSERT INTO claims SELECT uid, 'story/' || part || '/' || stars FROM story_rewards;
DROP TABLE story_rewards;
INSERT INTO claims SELECT uid, 'training/' || section FROM training_sections WHERE is_paid;
ALTER TABLE training_sections DROP COLUMN is_paid;
INSERT INTO claims SELECT uid, 'season/' || season FROM standings WHERE final_stage IS NOT NULL;

-- What was paid for the levels that an account reached by a match, as tables write rewards.
ALTER TABLE matches ADD COLUMN level_rewards TEXT NOT NULL DEFAULT '';
UPDATE matches SET level_rewards = 'coin:' || level_coin WHERE level_coin > 0;
ALTER TABLE matches DROP COLUMN level_coin;

CREATE TABLE items (
    uid INTEGER NOT NULL REFERENCES accounts,
    id INTEGER NOT NULL,
    count INTEGER NOT NULL CHECK (count >= 0),
    PRIMARY KEY (uid, id)
);

-- The second at which a trial ends; 0 for good.
ALTER TABLE characters ADD COLUMN until INTEGER NOT NULL DEFAULT 0;

-- The looks beside each character's own.
CREATE TABLE skins (
    uid INTEGER NOT NULL REFERENCES accounts,
    id INTEGER NOT NULL,
    until INTEGER NOT NULL DEFAULT 0,
    -- The bonus that the account has chosen for it; 0 for none.
    attribute INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (uid, id)
);

-- Twice the coins or the experience, for so many matches or until a second.
CREATE TABLE doublings (
    uid INTEGER NOT NULL REFERENCES accounts,
    -- 14 for experience, 15 for coins.
    kind INTEGER NOT NULL,
    matches INTEGER NOT NULL DEFAULT 0,
    until INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (uid, kind)
);
