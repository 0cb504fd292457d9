-- How many seconds an account was logged in on the last day on which it left.
CREATE TABLE play_times (
    uid INTEGER PRIMARY KEY REFERENCES accounts,
    day INTEGER NOT NULL,
    seconds INTEGER NOT NULL
);
