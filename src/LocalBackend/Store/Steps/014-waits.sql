-- How often opponents didn't come, or gave away wins that bring nothing any more, each time within an hour of the last.
ALTER TABLE accounts ADD COLUMN left_alone INTEGER NOT NULL DEFAULT 0;
