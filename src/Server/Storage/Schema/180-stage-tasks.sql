-- A bit for each task that the account has done in any match that cleared the stage, the first task lowest.
-- Of what was cleared before only their number is known: the first ones count as done.
ALTER TABLE story_stages RENAME COLUMN stars TO tasks;
UPDATE story_stages SET tasks = (1 << tasks) - 1;
