-- What changes something is done once, however often it comes: whoever asks again gets the first answer.
CREATE TABLE answers (
    account TEXT NOT NULL REFERENCES accounts,
    name TEXT NOT NULL,
    data TEXT NOT NULL,
    time INTEGER NOT NULL,
    kept_at INTEGER NOT NULL,
    PRIMARY KEY (account, name)
) STRICT;
CREATE INDEX answers_by_age ON answers (kept_at);
