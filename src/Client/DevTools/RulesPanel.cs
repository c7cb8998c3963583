/*
 * Edits the match's times, power-up points and gain ratio through text fields that take effect on
 * "Set". The texts are read from MatchDirector.rules, while Change writes to the rules of all
 * match copies and then has the server refresh its own. Refresh fills the fields and has to be
 * called before they show current values.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Engine.Ui.Tools;

namespace Zendria.Client.DevTools;

/// <summary>Times and power-up points of the match's rules, for both sides and the server at once.</summary>
internal sealed class RulesPanel
{
    // The rules are sent with so many tenths at most.
    private const int MostPoints = short.MaxValue / PowerupPanel.Tenths;

    private readonly ValueRow[] _rows;
    /// <summary>
    /// Typed texts of the ratio. They stay apart from the rules until SetRatio accepts both
    /// together.
    /// </summary>
    private string _powerupMulti = "", _powerupDiv = "";

    public RulesPanel() => _rows =
    [
        TimeRow("Match time", static rules => rules.GameTime, static (rules, seconds) => rules.GameTime = seconds),
        TimeRow("Turn time", static rules => rules.TurnTime, static (rules, seconds) => rules.TurnTime = seconds),
        PointsRow("Powerup max", static rules => rules.PowerupPtsMax, static (rules, tenths) => rules.PowerupPtsMax = tenths),
        PointsRow("Powerup start", static rules => rules.PowerupPtsStart, static (rules, tenths) => rules.PowerupPtsStart = tenths),
    ];

    public void Refresh()
    {
        foreach (var row in _rows) row.Reset();
        ResetRatio();
    }

    public void Show(ToolGui gui)
    {
        gui.Box(new Rect(5, 45, 310, 160));
        var rows = new ToolRows(new Rect(10, 50, 300, 150));
        foreach (var row in _rows) row.Show(gui, rows);
        gui.Label(rows.Next(ValueRow.LabelWidth), "Gain ratio");
        _powerupMulti = gui.TextField(rows.Next(36), _powerupMulti);
        gui.Label(rows.Next(12), "/");
        _powerupDiv = gui.TextField(rows.Next(36), _powerupDiv);
        if (gui.Button(rows.Next(ValueRow.ButtonWidth), "Set")) SetRatio();
        if (gui.Button(rows.Next(), "Reset")) ResetRatio();
    }

    /// <summary>
    /// Builds a row that shows seconds as a time and turns the typed time back into seconds. An
    /// entry under one second is refused, and the row returns to the rules' value.
    /// </summary>
    private static ValueRow TimeRow(string label, Func<GameRules, int> read, Action<GameRules, int> write)
    {
        // Declared ahead of its value because the setter refers to the row that it belongs to. The
        // setter runs only on a click, when the row exists.
        ValueRow? row = null;
        return row = new ValueRow(label, () => Util.SecondsToHMS(read(MatchDirector.rules)), text =>
        {
            var seconds = Util.HMStoSeconds(text);
            if (seconds >= 1)
            {
                Change(rules => write(rules, seconds));
                return;
            }
            InGameEditor.Notify("Invalid time");
            row?.Reset();
        });
    }

    /// <summary>
    /// Shows whole points but stores tenths. MostPoints is 32767 / 10 = 3276, so the largest stored
    /// value is 32760 and still fits a short. Unlike a time, a refused entry stays in the field.
    /// </summary>
    private static ValueRow PointsRow(string label, Func<GameRules, int> read, Action<GameRules, int> write) =>
        new(label, () => $"{read(MatchDirector.rules) / PowerupPanel.Tenths}", text =>
        {
            if (!int.TryParse(text, out var points)) InGameEditor.Notify("Must be an integer number.");
            else if (points < 0) InGameEditor.Notify("Must be >= 0.");
            else if (points > MostPoints) InGameEditor.Notify($"Must be <= {MostPoints}.");
            else Change(rules => write(rules, points * PowerupPanel.Tenths));
        });

    private void SetRatio()
    {
        // Both texts are parsed before either is judged, so both numbers are assigned whatever the
        // outcome. A number beyond 32767 fails as a short and is reported as no integer.
        var (hasMultiplier, hasDivisor) = (short.TryParse(_powerupMulti, out var multiplier), short.TryParse(_powerupDiv, out var divisor));
        // Tests run in order and the first that fails is reported. A divisor of zero is refused
        // here, before it can reach the rules.
        var fault = !hasMultiplier ? "Must be an integer number: multiplier"
            : !hasDivisor ? "Must be an integer number: divisor"
            : multiplier < 1 ? "Must be >= 1: multiplier"
            : divisor < 1 ? "Must be >= 1: divisor"
            : null;
        if (fault != null) InGameEditor.Notify(fault);
        else Change(rules => (rules.PowerupPtsMultiplier, rules.PowerupPtsDivisor) = (multiplier, divisor));
    }

    private void ResetRatio() =>
        (_powerupMulti, _powerupDiv) = ($"{MatchDirector.rules.PowerupPtsMultiplier}", $"{MatchDirector.rules.PowerupPtsDivisor}");

    /// <summary>
    /// The one way by which this panel writes rules. The change runs once per match copy, so it
    /// must set values rather than add to them if the copies are to agree.
    /// </summary>
    private static void Change(Action<GameRules> change)
    {
        foreach (var match in GameBootstrapper.MatchCopies) change(match.Rules);
        // Comes after the loop, so that the server refreshes with the new values. Without a server
        // only the copies change.
        GameBootstrapper.netServer?.RefreshRules();
    }
}
