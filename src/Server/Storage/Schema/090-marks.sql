-- The characters whom an account has marked as its favourites, in that order.
CREATE TABLE marks (
    uid INTEGER NOT NULL REFERENCES accounts,
    character INTEGER NOT NULL,
    PRIMARY KEY (uid, character)
);
