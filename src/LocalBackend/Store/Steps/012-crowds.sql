-- The world ranking shows the best users, and counts who is better than somebody.
CREATE INDEX best_users ON accounts (rating, wins, draws, losses, id) WHERE person = 0;

-- What is said in the room is told to everybody who is here.
DROP INDEX events_of_account;
CREATE INDEX events_of_account ON events (account, type);
