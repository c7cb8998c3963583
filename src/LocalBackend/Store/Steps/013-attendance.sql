-- Whether somebody was there when his last match ended, and when an opponent last didn't come.
ALTER TABLE accounts ADD COLUMN was_there INTEGER NOT NULL DEFAULT 0;
ALTER TABLE accounts ADD COLUMN left_alone_at INTEGER NOT NULL DEFAULT 0;
UPDATE accounts SET was_there = 1 WHERE wins + draws + losses > 0;

-- The last day on which opponents have given wins away, and how many.
ALTER TABLE accounts ADD COLUMN given_on INTEGER NOT NULL DEFAULT 0;
ALTER TABLE accounts ADD COLUMN given_wins INTEGER NOT NULL DEFAULT 0;
