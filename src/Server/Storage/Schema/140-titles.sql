-- The honorary titles that accounts have earned. Everybody sees the one that is worn.
CREATE TABLE titles (
    uid INTEGER NOT NULL REFERENCES accounts,
    id INTEGER NOT NULL,
    is_worn INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (uid, id)
);
