using Zendria.Client.MatchScene.Control.Hud;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>
/// Holds what ends the turn and leads from player to player. A wide window has it in the middle, between what they can be told,
/// and the menu alone at the edge: its place goes to the buttons, which then show their keys.
/// </summary>
internal sealed class TurnBar : Component
{
    /// <summary>With the usual edges.</summary>
    public const float Width = 720;

    // Of the action button, unless the menu is in the same row.
    private const float ActionWidth = 448;

    private const float Edge = TurnPanelLayout.Edge, Height = TurnPanelLayout.Height, Gap = 10;

    private const float Speed = 12;

    public TurnPanelController Turn { get => Need(field); set; }

    public CanvasGroup Fade { get => Need(field); set; }

    public SceneObject EndKey { get => Need(field); set; }

    public SceneObject NextKey { get => Need(field); set; }

    public void Arrange(bool isWide)
    {
        Object.Rect.MostWidth = isWide ? Width : float.PositiveInfinity;
        var menu = isWide ? 0 : Height + Gap;
        Turn.btnNextPlayer.Centered(Anchor.BottomLeft, Edge + menu, Edge, Height, Height);
        Turn.pnlTurnTime.Centered(Anchor.BottomLeft, Edge + menu + Height + Gap, Edge, 132, Height);
        Turn.submitButton.At(Anchor.BottomRight, -Edge, Edge, ActionWidth - menu, Height);
        Turn.submitShield.At(Anchor.BottomRight, -Edge, Edge, ActionWidth - menu, Height);
    }

    protected override void OnFrame()
    {
        var isWide = App.Graphics.IsWide;
        Object.Rect.AnchoredPosition = new Vector2(isWide ? App.Clock.Approach(Object.Rect.AnchoredPosition.X, FindShift(), Speed) : 0, 0);
        // Nobody has to be told to watch a goal.
        Fade.Alpha = App.Clock.Approach(Fade.Alpha, MatchDirector.Current.goalSplash.Covered is null ? 1 : 0, Speed);
        NextKey.SetActive(isWide && !App.Platform.IsPhone);
        // Together with what the button says.
        EndKey.SetActive(NextKey.ActiveSelf && Turn.lblSubmit.Color.A > 0.5f);
    }

    private float FindShift()
    {
        // The way out stands below the team, beside the statistics.
        if (MatchDirector.Current.statsPanel.IsOpen) return StatsLayout.WideReach / 2;
        // Alone, the button stands in the middle.
        return Turn.pnlTurnTime.IsShown || Turn.btnNextPlayer.IsShown ? 0 : Edge + (ActionWidth - Width) / 2;
    }
}
