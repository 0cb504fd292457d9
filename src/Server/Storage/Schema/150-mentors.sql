-- The mentors that accounts have. Of an assistant there can be several: five spare ones make another. A number never comes back.
CREATE TABLE mentors (
    insid INTEGER PRIMARY KEY AUTOINCREMENT,
    uid INTEGER NOT NULL REFERENCES accounts,
    id INTEGER NOT NULL
);
CREATE INDEX mentors_of_accounts ON mentors (uid, id);

-- A coach and an assistant on each page. An account plays with the page that is chosen.
CREATE TABLE mentor_pages (
    uid INTEGER NOT NULL REFERENCES accounts,
    page INTEGER NOT NULL,
    name TEXT NOT NULL DEFAULT '',
    coach INTEGER NOT NULL,
    assistant INTEGER NOT NULL,
    is_chosen INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (uid, page)
);

-- The two whom everybody begins with.
INSERT INTO mentors (uid, id) SELECT uid, 7 FROM accounts UNION ALL SELECT uid, 8 FROM accounts;
INSERT INTO mentor_pages (uid, page, coach, assistant, is_chosen) SELECT uid, 1, 7, 8, 1 FROM accounts;
