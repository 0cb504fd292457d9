-- When a match against the computer was paid, in seconds since 1970.
ALTER TABLE matches ADD COLUMN paid INTEGER NOT NULL DEFAULT 0;
