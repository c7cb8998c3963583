-- Seasons move only who has played.
ALTER TABLE groups ADD COLUMN matches INTEGER NOT NULL DEFAULT 0;

-- The last day on which a person has challenged the account, and the matches it had at the last friend request of one.
ALTER TABLE accounts ADD COLUMN challenged_on INTEGER NOT NULL DEFAULT 0;
ALTER TABLE accounts ADD COLUMN befriended_at INTEGER NOT NULL DEFAULT 0;
