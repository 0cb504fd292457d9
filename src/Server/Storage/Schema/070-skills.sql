-- A skill or a style that an account has taught one of its characters.
CREATE TABLE skills (
    uid INTEGER NOT NULL REFERENCES accounts,
    character INTEGER NOT NULL,
    id INTEGER NOT NULL,
    PRIMARY KEY (uid, character, id)
);

-- A slot that holds one, or that was opened before its time.
CREATE TABLE skill_slots (
    uid INTEGER NOT NULL REFERENCES accounts,
    character INTEGER NOT NULL,
    is_fancy INTEGER NOT NULL,
    pos INTEGER NOT NULL,
    -- What it holds; 0 for nothing.
    skill INTEGER NOT NULL DEFAULT 0,
    -- The second at which it closes again; 0 if it was not paid for.
    until INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (uid, character, is_fancy, pos)
);
