-- A task of a stage, by its place among them, that an account has done in a match that cleared the stage.
CREATE TABLE story_tasks (
    uid INTEGER NOT NULL REFERENCES accounts,
    stage INTEGER NOT NULL,
    task INTEGER NOT NULL,
    PRIMARY KEY (uid, stage, task)
);

-- Of what was cleared before only the number of tasks is known. The first is always to win.
INSERT INTO story_tasks
SELECT uid, stage, task FROM story_stages, (SELECT 0 AS task UNION SELECT 1 UNION SELECT 2)
WHERE stars = 3 OR (stars > 0 AND task = 0);
