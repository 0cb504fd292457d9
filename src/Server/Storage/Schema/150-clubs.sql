CREATE TABLE clubs (
    -- The number of one that has ended never comes back: a late request would reach another club.
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    name TEXT NOT NULL,
    -- The name in capitals, by which it is found and of which there is only one.
    sought TEXT NOT NULL UNIQUE,
    notice TEXT NOT NULL,
    -- The numbers of its pictures, as "3_5_12".
    badge TEXT NOT NULL,
    -- 1 whoever comes may join, 2 who is accepted, 3 nobody.
    status INTEGER NOT NULL,
    -- The lowest stage of the ladder that may join; 0 for any.
    rank_stage INTEGER NOT NULL
);

CREATE TABLE club_members (
    uid INTEGER PRIMARY KEY REFERENCES accounts,
    club INTEGER NOT NULL REFERENCES clubs,
    -- 1 the leader, 2 an officer, 3 a member.
    power INTEGER NOT NULL,
    joined INTEGER NOT NULL
);

CREATE INDEX members_of_club ON club_members (club);

-- Somebody would like to join a club, which has not answered yet.
CREATE TABLE club_wishes (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    club INTEGER NOT NULL REFERENCES clubs,
    uid INTEGER NOT NULL REFERENCES accounts,
    UNIQUE (uid, club)
);

CREATE INDEX wishes_of_club ON club_wishes (club);

-- What an account has played for a club in a week, and what of the club's points that has brought.
CREATE TABLE club_weeks (
    uid INTEGER NOT NULL REFERENCES accounts,
    week INTEGER NOT NULL,
    club INTEGER NOT NULL REFERENCES clubs,
    matches INTEGER NOT NULL,
    points INTEGER NOT NULL,
    PRIMARY KEY (uid, week, club)
);

CREATE INDEX weeks_of_club ON club_weeks (club, week, points);

-- What has happened in a club, and to whom.
CREATE TABLE club_events (
    id INTEGER PRIMARY KEY,
    club INTEGER NOT NULL REFERENCES clubs,
    happened INTEGER NOT NULL,
    kind INTEGER NOT NULL,
    uid INTEGER NOT NULL REFERENCES accounts
);

CREATE INDEX events_of_club ON club_events (club);

-- What was said in a club, as the chat has sent it.
CREATE TABLE club_lines (
    id INTEGER PRIMARY KEY,
    club INTEGER NOT NULL REFERENCES clubs,
    line TEXT NOT NULL
);

CREATE INDEX lines_of_club ON club_lines (club);

-- The second at which an account last left a club of its own accord.
ALTER TABLE accounts ADD COLUMN left_club INTEGER NOT NULL DEFAULT 0;
