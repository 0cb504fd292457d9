-- Centres and power forwards could buy two styles of the layup that never play for them. They get their coins back.
UPDATE accounts SET coin = coin + (
    SELECT total(CASE id WHEN 10401 THEN 1260 ELSE 1440 END) FROM skills
    WHERE skills.uid = accounts.uid AND id IN (10401, 10404) AND character IN (8, 13, 14, 17, 29, 30, 33, 34, 36, 37, 55));
DELETE FROM skills
WHERE id IN (10401, 10404) AND character IN (8, 13, 14, 17, 29, 30, 33, 34, 36, 37, 55);
UPDATE skill_slots SET skill = 0
WHERE skill IN (10401, 10404) AND character IN (8, 13, 14, 17, 29, 30, 33, 34, 36, 37, 55);
