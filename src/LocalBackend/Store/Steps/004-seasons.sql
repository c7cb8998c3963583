-- Where the account has finished the round; 0 when it didn't play.
ALTER TABLE groups ADD COLUMN place INTEGER NOT NULL DEFAULT 0;
