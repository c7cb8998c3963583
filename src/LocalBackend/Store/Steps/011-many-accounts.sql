-- Where thousands play, bots and the last matches of somebody are still found at once.
CREATE INDEX bots ON accounts (division) WHERE person > 0;
CREATE INDEX matches_of_home ON matches (home, away);
CREATE INDEX matches_of_away ON matches (away);
