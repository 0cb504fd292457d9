-- What a ranked match has made of the account's place on the ladder, as the match's result tells it.
ALTER TABLE matches ADD COLUMN rank_move TEXT;
