-- A match between people that was played to its end. Its row is what keeps it from being credited twice.
CREATE TABLE served_matches (
    room TEXT PRIMARY KEY,
    -- The score and everybody's figures, as the JSON that its players are told.
    result TEXT NOT NULL
);

-- Such a match has a row here for each of its people, whose report is its server's.
ALTER TABLE matches ADD COLUMN room TEXT REFERENCES served_matches;

-- The computer played for him at the end, so he has earned nothing.
ALTER TABLE matches ADD COLUMN has_left INTEGER NOT NULL DEFAULT 0;
