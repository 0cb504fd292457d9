-- The pieces of the puzzle that accounts have uncovered: one a day, nine for a picture.
CREATE TABLE puzzle_pieces (
    uid INTEGER NOT NULL REFERENCES accounts,
    day INTEGER NOT NULL,
    -- Which of the account's pictures, from 1.
    picture INTEGER NOT NULL,
    piece INTEGER NOT NULL,
    -- The look that the picture shows; 0 for none.
    look INTEGER NOT NULL,
    PRIMARY KEY (uid, day),
    UNIQUE (uid, picture, piece)
);
