-- What each character wears beside his look.
CREATE TABLE ornaments (
    uid INTEGER NOT NULL REFERENCES accounts,
    character INTEGER NOT NULL,
    id INTEGER NOT NULL,
    PRIMARY KEY (uid, character, id)
);
