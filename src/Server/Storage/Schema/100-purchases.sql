-- How many of an offer an account has bought on the last day on which it bought any.
CREATE TABLE purchases (
    uid INTEGER NOT NULL REFERENCES accounts,
    offer INTEGER NOT NULL,
    day INTEGER NOT NULL,
    count INTEGER NOT NULL,
    PRIMARY KEY (uid, offer)
);
