-- Persons are members like everybody else, from the moment they join.
ALTER TABLE leagues DROP COLUMN persons;
ALTER TABLE league_members ADD COLUMN joined_at INTEGER NOT NULL DEFAULT 0;

-- Fees stay in it, whoever leaves.
ALTER TABLE leagues ADD COLUMN pot INTEGER NOT NULL DEFAULT 0;

-- Who has left a finished league stays in its table.
ALTER TABLE league_members ADD COLUMN gone INTEGER NOT NULL DEFAULT 0;
