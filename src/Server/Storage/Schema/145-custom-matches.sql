-- Friends have arranged it in a room of their own. It counts for no ranking and no title.
ALTER TABLE matches ADD COLUMN is_custom INTEGER NOT NULL DEFAULT 0;

DROP INDEX served_matches_by_time;
CREATE INDEX served_matches_by_time ON matches (ended, uid, character, won, mvp) WHERE mode <> 10 AND is_custom = 0;
