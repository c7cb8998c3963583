-- What bots pay into a league of an account at most, however many of them join. In older leagues each has paid his fee.
ALTER TABLE leagues ADD bot_fees INTEGER NOT NULL DEFAULT 0;
UPDATE leagues SET bot_fees = fee * (SELECT count(*) FROM league_members JOIN accounts a ON a.id = account WHERE league = leagues.id AND person > 0)
WHERE creator IS NOT NULL;
