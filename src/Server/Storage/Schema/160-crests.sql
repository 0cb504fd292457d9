-- The runes that an account was given beside those that come with its level.
CREATE TABLE crests (
    uid INTEGER NOT NULL REFERENCES accounts,
    id INTEGER NOT NULL,
    PRIMARY KEY (uid, id)
);
