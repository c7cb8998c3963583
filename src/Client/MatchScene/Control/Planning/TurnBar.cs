using Zendria.Client.MatchScene.Control.Hud;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>
/// Holds what ends the turn and leads from player to player. A wide window has it in the middle, right below what they can be told,
/// and the menu alone at the edge: its place goes to the buttons, which then show their keys.
/// </summary>
internal sealed class TurnBar : Component
{
    // As wide as the strip above it, with the usual edges.
    private const float Width = 720;

    private const float Step = TurnPanelLayout.Height + 10;

    private bool _isWide;

    public TurnPanelController Turn { get => Need(field); set; }

    public SceneObject EndKey { get => Need(field); set; }

    public SceneObject NextKey { get => Need(field); set; }

    protected override void OnFrame()
    {
        var isWide = App.Graphics.IsWide;
        if (isWide != _isWide) Arrange(isWide);
        // The way out stands below the team, beside the statistics.
        Object.Rect.AnchoredPosition = new Vector2(isWide && DoZiriVadeded.Current.statsPanel.IsOpen ? StatsLayout.WideReach / 2 : 0, 0);
        NextKey.SetActive(isWide && !App.Platform.IsPhone);
        // Together with what the button says.
        EndKey.SetActive(NextKey.ActiveSelf && Turn.lblSubmit.Color.A > 0.5f);
    }

    private void Arrange(bool isWide)
    {
        _isWide = isWide;
        Object.Rect.MostWidth = isWide ? Width : float.PositiveInfinity;
        var step = isWide ? Step : -Step;
        foreach (var rect in (ReadOnlySpan<RectTransform>)[Turn.btnNextPlayer.Object.Rect, Turn.pnlTurnTime.Object.Rect])
            rect.AnchoredPosition -= new Vector2(step, 0);
        foreach (var rect in (ReadOnlySpan<RectTransform>)[Turn.submitButton.Object.Rect, Turn.submitShield.Object.Rect])
            rect.SizeDelta += new Vector2(step, 0);
    }
}
