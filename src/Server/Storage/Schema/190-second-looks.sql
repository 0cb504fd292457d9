-- Needle's second look was 1044 and Pico's 1045, which are other players' own looks now.
UPDATE skins SET id = CASE id WHEN 1044 THEN 1128 ELSE 1102 END WHERE id IN (1044, 1045);
UPDATE characters SET skin = CASE skin WHEN 1044 THEN 1128 ELSE 1102 END WHERE skin IN (1044, 1045);
UPDATE puzzle_pieces SET look = CASE look WHEN 1044 THEN 1128 ELSE 1102 END WHERE look IN (1044, 1045);
UPDATE mails SET rewards = replace(replace(rewards, 'skin:1044', 'skin:1128'), 'skin:1045', 'skin:1102');
