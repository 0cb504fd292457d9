-- The runes that an account plays with. Which it has is a matter of its level.
CREATE TABLE runes (
    uid INTEGER NOT NULL REFERENCES accounts,
    kind INTEGER NOT NULL,
    pos INTEGER NOT NULL,
    id INTEGER NOT NULL,
    PRIMARY KEY (uid, kind, pos),
    UNIQUE (uid, id)
);
