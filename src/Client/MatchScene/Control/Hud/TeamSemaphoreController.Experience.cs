/*
 * Shows a side's experience and animates what is added. SetXP and PullXP show a value at once and
 * end a running count; AddXP starts one, which CountXP carries on with each call until RestXP
 * shows the final value. The field _xp holds the new total from the start, and only the text lags
 * behind.
 */
namespace Zendria.Client.MatchScene.Control.Hud;

// New experience is counted up within a second.
public sealed partial class TeamSemaphoreController
{
    private int _xp;
    private int _animXPstart;
    private float _animPhase;
    private float _scaleCeiling = 1;
    private bool _animatingXP;

    /// <summary>How large the text grows at most.</summary>
    public float maxScale { get; set; } = 2;

    /// <summary>Growth for each point.</summary>
    public float scaleFactor { get; set; } = 0.01f;

    public void SetXP(int xp)
    {
        _xp = xp;
        RestXP();
    }

    public void PullXP()
    {
        // Without a match the shown value stays.
        if (_myMatch is { } match) SetXP(MySide == UserSide.Away ? match.AwayXP : match.HomeXP);
    }

    public void AddXP(int xp)
    {
        // Goes on from what is shown.
        _animXPstart = _animatingXP ? Between(_animPhase) : _xp;
        _xp += xp;
        (_animPhase, _animatingXP) = (0, true);
        // With a factor of 0.01, 120 points give 1.2; maxScale caps larger gains.
        _scaleCeiling = Math.Min(xp * scaleFactor, maxScale);
    }

    private void CountXP()
    {
        _animPhase += App.Clock.Delta;
        if (_animPhase >= 1)
        {
            RestXP();
            return;
        }
        var eased = Theme.Motions.Settle(_animPhase);
        xpText.Text = Describe(Between(eased));
        xpText.Color = Util.xpColor(App.Clock.RealTime * 5);
        // The sine rises from 0 to 1 at the halfway point and falls back, so the text ends at its
        // normal size.
        xpText.Transform.LocalScale = new Vector3(1 + (_scaleCeiling - 1) * MathF.Sin(eased * MathF.PI));
    }

    private void RestXP()
    {
        (_animPhase, _animatingXP) = (0, false);
        (xpText.Text, xpText.Color, xpText.Transform.LocalScale) = (Describe(_xp), xpDefaultColor, Vector3.One);
    }

    /// <summary>
    /// Cuts off fractions: from 100 to 150, a share of 0.25 gives 112.
    /// </summary>
    private int Between(float share) => (int)(_animXPstart + (_xp - _animXPstart) * share);

    private static string Describe(int xp) => $"{xp} XP";
}
