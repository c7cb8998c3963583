-- All bots stood on the same tiles, so that one trick at a kick-off beat them all. Every sixth may stay there.
UPDATE accounts SET formation = (
    SELECT json_object('positions', json_group_array(json_object('playerID', key, 'X', value ->> 0, 'Y', value ->> 1)))
    FROM json_each(CASE person % 6
        WHEN 1 THEN '[[2, 2], [4, 0], [6, 2], [4, 4], [4, 7]]'
        WHEN 2 THEN '[[1, 4], [4, 0], [7, 4], [4, 3], [4, 7]]'
        WHEN 3 THEN '[[4, 0], [4, 2], [6, 4], [2, 4], [4, 7]]'
        WHEN 4 THEN '[[4, 0], [4, 2], [1, 1], [6, 4], [4, 7]]'
        ELSE '[[4, 0], [4, 2], [7, 1], [2, 4], [4, 7]]' END))
WHERE person % 6 > 0;
