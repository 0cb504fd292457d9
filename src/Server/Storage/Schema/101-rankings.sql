-- Rankings read a season's matches between people in this order alone.
CREATE INDEX served_matches_by_time ON matches (ended, uid, character, won, mvp) WHERE mode <> 10;
