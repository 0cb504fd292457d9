-- What was written to an account alone while it was away, as the chat would have sent it.
CREATE TABLE missed_lines (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    uid INTEGER NOT NULL REFERENCES accounts,
    line TEXT NOT NULL
);

CREATE INDEX missed_lines_of_account ON missed_lines (uid);
