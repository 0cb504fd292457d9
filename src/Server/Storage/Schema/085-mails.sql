CREATE TABLE mails (
    -- A deleted one's number never comes back: a late request would reach another mail.
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    uid INTEGER NOT NULL REFERENCES accounts,
    -- The tab in which the client shows it.
    kind INTEGER NOT NULL,
    title TEXT NOT NULL,
    title_chinese TEXT NOT NULL,
    text TEXT NOT NULL,
    text_chinese TEXT NOT NULL,
    -- As tables write them; empty for none.
    rewards TEXT NOT NULL,
    sent INTEGER NOT NULL,
    is_read INTEGER NOT NULL DEFAULT 0,
    is_taken INTEGER NOT NULL DEFAULT 0
);

CREATE INDEX mails_of_account ON mails (uid);
