-- Its user has looked at his characters since it came.
ALTER TABLE characters ADD COLUMN is_seen INTEGER NOT NULL DEFAULT 0;
UPDATE characters SET is_seen = 1;
