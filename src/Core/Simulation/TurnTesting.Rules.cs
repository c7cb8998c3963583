/*
 * Holds the rules that the test turn is played by, as one JSON text that Test parses into
 * GameRules. The text is put together from constants: the rows go into Masks, and Masks goes into
 * each of the four player types, so a change to a row reaches them all. Numbers and switches
 * outside the masks are written as strings.
 */
namespace Zendria.Core.Simulation;

public static partial class TurnTesting
{
    private const string Row9 = "[1, 1, 1, 1, 1, 1, 1, 1, 1]";
    private const string Row11 = "[1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1]";
    private const string Far11 = "[2, 2, 2, 2, 2, 2, 2, 2, 2, 2, 2]";

    /// <summary>
    /// A piece of an object, without braces or a comma at its end, because each player type closes
    /// it itself. The movement mask has 9 rows of 9, the kick mask 11 rows of 11, where only the
    /// first and last rows hold 2.
    /// </summary>
    private const string Masks = $"""
        "movementType": [{Row9}, {Row9}, {Row9}, {Row9}, {Row9}, {Row9}, {Row9}, {Row9}, {Row9}],
        "kickType": [{Far11}, {Row11}, {Row11}, {Row11}, {Row11}, {Row11}, {Row11}, {Row11}, {Row11}, {Row11}, {Far11}],
        "marker": "circle"
        """;

    /// <summary>
    /// With two dollar signs, single braces are plain JSON and only double ones insert a constant.
    /// Each playerType in the formation must repeat a tag from playerTypes.
    /// </summary>
    private const string RulesInitJSON = $$"""
        {
          "turnTime": "20", "gameTime": "6:00", "introTime": "8", "postGoalTime": "5", "playerPause": "30",
          "fieldWidth": "11", "fieldLength": "16", "goalWidth": "3",
          "playerCount": "5", "goalKeeper": "1", "teamMaxSize": "100",
          "upLowFly": "1", "downLowFly": "0",
          "preventBunkering": "true", "onlyDefendersInPenaltyArea": "false",
          "goalkeeperLobImmunity": "true", "teammatesDontInterceptLob": "true", "stationaryLobIntercept": "true",
          "powerupPtsMax": "0",
          "squadNumberMin": "1", "squadNumberMax": "99",
          "playerNameLengthMin": "2", "playerNameLengthMax": "30", "teamNameLengthMin": "2", "teamNameLengthMax": "30",
          "playerTypes": [
            { "name": "Defender", "tag": "def01", "symName": "DEF", "goalkeeper": "false", {{Masks}} },
            { "name": "Attacker", "tag": "atk01", "symName": "ATK", "goalkeeper": "false", {{Masks}} },
            { "name": "Middfielder", "tag": "mid01", "symName": "MID", "goalkeeper": "false", {{Masks}} },
            { "name": "Goalkeeper", "tag": "glk01", "symName": "GLK", "goalkeeper": "true", {{Masks}} }
          ],
          "initialFormation": [
            { "playerID": "0", "X": "5", "Y": "0", "playerType": "mid01" },
            { "playerID": "1", "X": "2", "Y": "1", "playerType": "atk01" },
            { "playerID": "2", "X": "6", "Y": "2", "playerType": "def01" },
            { "playerID": "3", "X": "4", "Y": "4", "playerType": "def01" },
            { "playerID": "4", "X": "5", "Y": "7", "playerType": "glk01" }
          ],
          "playerNameTests": [], "teamNameTests": []
        }
        """;
}
