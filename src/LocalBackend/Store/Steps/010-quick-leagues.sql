-- Leagues of the house that begin every few minutes.
ALTER TABLE leagues ADD quick INTEGER NOT NULL DEFAULT 0;

-- Looked for at every poll, by everybody who is here.
CREATE INDEX open_leagues ON leagues (settled) WHERE settled = 0;
CREATE INDEX leagues_of_account ON league_members (account);
CREATE INDEX matches_of_league ON matches (origin_id) WHERE kind = 'league';
