-- The level with which an account began the match that it is playing in the regular season; 0 between matches.
ALTER TABLE regular_teams ADD COLUMN stake INTEGER NOT NULL DEFAULT 0;
