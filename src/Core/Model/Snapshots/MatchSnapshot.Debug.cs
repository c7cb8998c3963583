/*
 * Draws the match state into the log as a text grid, using the tiles where players are shown. Rows
 * run from 0 upwards, so the away side's goal line is at the top.
 */
using System.Text;

namespace Zendria.Core.Model;

public sealed partial class MatchSnapshot
{
    /// <summary>Logs the pitch as text, one line for each row.</summary>
    public void dbgPrintState()
    {
        Log.Info(" --- MATCH STATE ---");
        Log.Info($"{HomeTeam.Name} {HomeScore} : {AwayScore} {AwayTeam.Name}");
        Log.Info("");
        for (var y = 0; y < Rules.FieldLength; y++)
        {
            var row = new StringBuilder();
            for (var x = 0; x < Rules.FieldWidth; x++)
                row.Append(DescribeTile(x, y));

            Log.Info(row.ToString());
        }

        Log.Info("");
        Log.Info("");
    }

    /// <summary>
    /// Four characters wide as long as team IDs have one digit: a home player of team 7 with the
    /// ball gives "H7* ", and teams 7 and 3 on one tile give "7-3 ".
    /// </summary>
    private string DescribeTile(int x, int y)
    {
        var home = HomePlayerAtTile(x, y)?.BasePlayer.TeamID;
        var away = AwayPlayerAtTile(x, y)?.BasePlayer.TeamID;
        var hasBall = _ball == new FPoint(x, y);
        return (home, away) switch
        {
            (null, null) => hasBall ? " *  " : " .  ",
            (not null, null) => $"H{home}{(hasBall ? "* " : "  ")}",
            (null, not null) => $"A{away}{(hasBall ? "* " : "  ")}",
            _ => $"{home}{(hasBall ? "*" : "-")}{away} ",
        };
    }
}
