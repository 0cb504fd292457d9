-- It ended in the hours in which every match pays double.
ALTER TABLE matches ADD COLUMN is_of_double_hours INTEGER NOT NULL DEFAULT 0;
