-- Each friendship has two rows, one for each of the two.
CREATE TABLE friends (
    uid INTEGER NOT NULL REFERENCES accounts,
    friend INTEGER NOT NULL REFERENCES accounts,
    PRIMARY KEY (uid, friend)
);

-- Somebody would like to be the friend of an account, which has not answered yet.
CREATE TABLE friend_wishes (
    uid INTEGER NOT NULL REFERENCES accounts,
    asker INTEGER NOT NULL REFERENCES accounts,
    PRIMARY KEY (uid, asker)
);

-- What friends have written to an account.
CREATE TABLE notes (
    -- A deleted one's number never comes back: a late request would reach another note.
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    uid INTEGER NOT NULL REFERENCES accounts,
    sender INTEGER NOT NULL REFERENCES accounts,
    title TEXT NOT NULL,
    text TEXT NOT NULL,
    is_read INTEGER NOT NULL DEFAULT 0
);

CREATE INDEX notes_of_account ON notes (uid);

-- The second at which its player last came or went.
ALTER TABLE accounts ADD COLUMN seen INTEGER NOT NULL DEFAULT 0;
UPDATE accounts SET seen = created;
