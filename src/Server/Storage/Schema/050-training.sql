-- How far an account is in each section of the advanced training.
CREATE TABLE training_sections (
    uid INTEGER NOT NULL REFERENCES accounts,
    section INTEGER NOT NULL,
    -- A bit for each stage that is passed, the first stage lowest.
    passed INTEGER NOT NULL,
    is_paid INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (uid, section)
);
