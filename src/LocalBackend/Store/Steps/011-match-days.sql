-- Whom one has met today is looked up at every search for users.
CREATE INDEX matches_of_day ON matches (started_at);
