-- Whom a club has put out, and when: for a day he has to ask it, also if others may join at once.
CREATE TABLE club_put_out (
    club INTEGER NOT NULL REFERENCES clubs,
    uid INTEGER NOT NULL REFERENCES accounts,
    time INTEGER NOT NULL,
    PRIMARY KEY (club, uid)
);
