using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.MatchScene.Control.Ending;

/// <summary>A match waits for its server as long as it takes. Whoever doesn't want to is shown the way out.</summary>
internal sealed class SilentServer : Component
{
    /// <summary>Seconds in which most of them are back.</summary>
    private const float Patience = 10;

    private float _silence;

    private Shutter Card { get => Need(field); set; }

    private Label Text { get => Need(field); set; }

    public static void Add(SceneObject panels, MatchDirector match) => panels.AddGroup("Silent server").AddComponent<SilentServer>(silent =>
    {
        var card = silent.Object.AddPanel("Card", Theme.Panels.Glass).Object;
        silent.Text = card.AddLabel("Text", "", Theme.Texts.OnColor).Fill(24, 8, 224, 8);
        card.AddCustomButton("Leave", LocMan.Get("GAME_TURN_LEAVE"), Theme.Buttons.Danger, match.OnAskToLeave).At(Anchor.Right, -16, 0, 192, 72);
        silent.Card = card.AddHiddenShutter();
    });

    protected override void OnFrame()
    {
        var match = MatchDirector.netClient as VorizaNetworkClient;
        // After a draw he has answered, or his time is over.
        var isWaiting = StaticData.masterClient is { IsCutOff: true } && match is { State: < MatchState.MatchOver } or { IsUndecided: true, SyncPending: true };
        _silence = isWaiting ? _silence + App.Clock.Delta : 0;
        if (Card.IsOpen == _silence > Patience) return;
        if (Card.IsOpen)
        {
            Card.Hide();
            return;
        }
        var isOver = match is { IsUndecided: true };
        Text.Text = LocMan.Get(isOver ? "GAME_DRAW_SILENT" : "GAME_SERVER_SILENT");
        // While turns are planned it hides the boards: anything else may be a place to press.
        if (isOver) Card.Centered(Anchor.Bottom, 0, 230, 660, 104);
        else Card.Centered(Anchor.Top, 0, -24, 704, 104);
        Card.Show();
    }
}
