-- Upgraded players have kept the text of what they were before. The cards that they took have the right one, even when all are used up.
UPDATE items SET description = cards.description FROM items cards
WHERE items.category = 'player' AND cards.account = items.account AND cards.item_id = 'card-' || (items.metadata ->> 'tag');
