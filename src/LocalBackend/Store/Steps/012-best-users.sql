-- The world ranking shows the best users, and counts who is better than somebody.
CREATE INDEX best_users ON accounts (rating, wins, draws, losses, id) WHERE person = 0;
