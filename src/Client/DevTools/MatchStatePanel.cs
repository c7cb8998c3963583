/*
 * Draws the state of the match and writes each change where it belongs. Times go straight to the
 * server and points into every copy of the match, so neither sets the editor's dirty flag. Scores
 * and a bot's plan change only the match that the scene shows; they set the flag, which a complete
 * push clears. ChangeSide therefore pushes before it swaps the sides.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Simulation.Bots;
using Zendria.Engine.Ui.Tools;

namespace Zendria.Client.DevTools;

/// <summary>How the match stands: points, times, scores, and who plans the turn.</summary>
internal sealed class MatchStatePanel
{
    private const int HighestScore = 99;

    private static readonly string[] s_sides = ["HOME", "AWAY"];

    private readonly InGameEditor _editor;
    private readonly ValueRow[] _rows;
    private int _sideSelect;

    public MatchStatePanel(InGameEditor editor)
    {
        _editor = editor;
        _rows =
        [
            TimeRow("Turn time", static () => MatchDirector.netClient?.StateTimeRemaining ?? 0, static (server, seconds) => server.TurnTimeRemaining = seconds),
            TimeRow("Match time", static () => MatchDirector.netClient?.GameTimeRemaining ?? 0, static (server, seconds) => server.MatchTimeRemaining = seconds),
            ScoreRow("Home score", static () => Match.HomeScore, static score => Match.HomeScore = score),
            ScoreRow("Away score", static () => Match.AwayScore, static score => Match.AwayScore = score),
        ];
    }

    private static MatchSnapshot Match => MatchDirector.match;

    public void Refresh()
    {
        foreach (var row in _rows) row.Reset();
    }

    public void Show(ToolGui gui)
    {
        gui.Box(new Rect(5, 45, 310, 310));
        var rows = new ToolRows(new Rect(10, 50, 300, 300));
        var side = gui.Toolbar(rows.Next(), _sideSelect, s_sides);
        rows.NewRow();
        if (side != _sideSelect) ChangeSide(side);
        ShowPoints(gui, rows, "Home", Match.HomePts, static (match, points) => match.HomePts = points);
        ShowPoints(gui, rows, "Away", Match.AwayPts, static (match, points) => match.AwayPts = points);
        foreach (var row in _rows) row.Show(gui, rows);
        rows.NewRow();
        if (gui.Button(rows.Next(148), "Home AI")) PlanTurn(UserSide.Home, MatchDirector.homeTeam);
        if (gui.Button(rows.Next(), "Away AI")) PlanTurn(UserSide.Away, MatchDirector.awayTeam);
        rows.NewRow();
        if (gui.Button(rows.Next(), "Return to gameplay")) MatchDirector.Current.ReturnToGameplay();
    }

    // From then on the scene shows the other side's match, which must have all changes by then.
    private void ChangeSide(int side)
    {
        // A refused push returns before _sideSelect changes, so the toolbar stays on the old side.
        if (_editor.dirty && !_editor.PushState(true)) return;
        _sideSelect = side;
        MatchDirector.Current.SwapSides();
    }

    private static void ShowPoints(ToolGui gui, ToolRows rows, string side, int points, Action<MatchSnapshot, int> change)
    {
        gui.Label(rows.Next(ValueRow.LabelWidth), $"{side} pts [{points / PowerupPanel.Tenths}]");
        // Rounding lets an untouched slider compare equal to the points, so the copies are written
        // only when the whole number differs.
        var chosen = (int)MathF.Round(gui.Slider(rows.Next(), points, 0, MatchDirector.rules.PowerupPtsMax));
        rows.NewRow();
        if (chosen == points) return;
        foreach (var match in GameBootstrapper.MatchCopies) change(match, chosen);
    }

    private static ValueRow TimeRow(string label, Func<int> read, Action<MatchNetwork.Server.MatchNetworkServer, int> write)
    {
        // Declared first because the callback needs the row, which exists only once the
        // constructor has returned.
        ValueRow? row = null;
        return row = new ValueRow(label, () => Util.SecondsToHMS(read()), text =>
        {
            var seconds = Util.HMStoSeconds(text);
            // Less than a second is refused, and so is any time while there is no server here:
            // both give the notice and reset the row.
            if (seconds >= 1 && GameBootstrapper.netServer is { } server)
            {
                write(server, seconds);
                return;
            }
            InGameEditor.Notify("Invalid time");
            row?.Reset();
        });
    }

    private ValueRow ScoreRow(string label, Func<int> read, Action<int> write)
    {
        ValueRow? row = null;
        return row = new ValueRow(label, () => $"{read()}", text =>
        {
            // Text that is no whole number, such as an empty field, is passed over without notice.
            // 100 or -1 is a number out of range, so it gives the notice and resets the row.
            if (!int.TryParse(text, out var score)) return;
            if (score is >= 0 and <= HighestScore)
            {
                write(score);
                _editor.dirty = true;
                InGameEditor.Notify($"Score updated\n{Match.HomeScore} : {Match.AwayScore}");
                return;
            }
            InGameEditor.Notify("Invalid score");
            row?.Reset();
        });
    }

    private void PlanTurn(UserSide side, UserTeam team)
    {
        var bot = new DumbAI();
        bot.Initialize(team, Match, side);
        bot.PlayTurn();
        // The bot has planned in the shown match alone. Without this flag, ChangeSide and closing
        // the editor would not push its plan.
        _editor.dirty = true;
        MatchDirector.Current.actionPaths.UpdateAllIndicators();
    }
}
