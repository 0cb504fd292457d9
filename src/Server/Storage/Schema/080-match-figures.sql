-- Everything that is counted from ended matches (quests, boxes, profiles, rankings) is counted from these rows.

-- The kind of match by the client's numbers for a profile: 1, 2, 3, 5 and 6 between people, 10 against the computer.
ALTER TABLE matches ADD COLUMN mode INTEGER NOT NULL DEFAULT 10;
UPDATE matches SET mode = (
    SELECT CASE json_array_length(result, '$.result_list') WHEN 2 THEN 1 WHEN 4 THEN 5 ELSE 3 END
    FROM served_matches WHERE served_matches.room = matches.room) WHERE room IS NOT NULL;

-- None until it has ended.
ALTER TABLE matches ADD COLUMN ended INTEGER;
UPDATE matches SET ended = max(begun, paid) WHERE report IS NOT NULL;
ALTER TABLE matches DROP COLUMN paid;
CREATE INDEX ended_matches ON matches (uid, ended);

ALTER TABLE matches ADD COLUMN points INTEGER NOT NULL DEFAULT 0;
ALTER TABLE matches ADD COLUMN threes INTEGER NOT NULL DEFAULT 0;
ALTER TABLE matches ADD COLUMN rebounds INTEGER NOT NULL DEFAULT 0;
ALTER TABLE matches ADD COLUMN blocks INTEGER NOT NULL DEFAULT 0;
ALTER TABLE matches ADD COLUMN assists INTEGER NOT NULL DEFAULT 0;
ALTER TABLE matches ADD COLUMN steals INTEGER NOT NULL DEFAULT 0;
ALTER TABLE matches ADD COLUMN loose_balls INTEGER NOT NULL DEFAULT 0;

-- What it has paid, as tables write rewards, and whether that was doubled: a report that is sent again is told the same.
ALTER TABLE matches ADD COLUMN exp INTEGER NOT NULL DEFAULT 0;
ALTER TABLE matches ADD COLUMN rewards TEXT NOT NULL DEFAULT '';
ALTER TABLE matches ADD COLUMN has_double_exp INTEGER NOT NULL DEFAULT 0;
ALTER TABLE matches ADD COLUMN has_double_coin INTEGER NOT NULL DEFAULT 0;

-- The best stage of the ladder that the account has ever reached; smaller is better, 0 is none.
ALTER TABLE accounts ADD COLUMN best_stage INTEGER NOT NULL DEFAULT 0;
UPDATE accounts SET best_stage = min(rank_stage, coalesce(
    (SELECT min(final_stage) FROM standings WHERE standings.uid = accounts.uid), rank_stage))
    WHERE uid IN (SELECT uid FROM standings);
