-- The position that a duel between two people was about, counted from 1; 0 for any other match.
ALTER TABLE matches ADD COLUMN position INTEGER NOT NULL DEFAULT 0;
CREATE INDEX duels ON matches (position, ended, uid, won) WHERE position > 0;
