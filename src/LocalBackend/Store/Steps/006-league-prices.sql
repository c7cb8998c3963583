-- Goes back to the creator when nobody comes. 0 for older leagues: then it is the fee alone.
ALTER TABLE leagues ADD price INTEGER NOT NULL DEFAULT 0;
