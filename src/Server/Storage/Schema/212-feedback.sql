-- What the people of a served match think of each other: once each.
CREATE TABLE feedback (
    room TEXT NOT NULL REFERENCES served_matches,
    uid INTEGER NOT NULL REFERENCES accounts,
    of_uid INTEGER NOT NULL REFERENCES accounts,
    is_like INTEGER NOT NULL,
    PRIMARY KEY (room, uid, of_uid)
);

CREATE INDEX feedback_of_account ON feedback (of_uid, is_like);
