-- Access tokens made before the last log-out are worth nothing.
ALTER TABLE accounts ADD logouts INTEGER NOT NULL DEFAULT 0;
