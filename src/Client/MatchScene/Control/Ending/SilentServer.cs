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

    /// <param name="panels">Where the sign for a bad connection stands already.</param>
    /// <param name="height">Of that sign, above the lower edge.</param>
    public static void Add(SceneObject panels, MatchDirector match, float height) => panels.AddGroup("Silent server").AddComponent<SilentServer>(silent =>
    {
        var card = silent.Object.AddPanel("Card", Theme.Panels.Glass).Centered(Anchor.Bottom, 0, height, 660, 104).Object;
        card.AddLabel("Text", LocMan.Get("GAME_SERVER_SILENT"), Theme.Texts.OnColor).Fill(24, 8, 224, 8);
        card.AddCustomButton("Leave", LocMan.Get("GAME_TURN_LEAVE"), Theme.Buttons.Danger, match.OnAskToLeave).At(Anchor.Right, -16, 0, 192, 72);
        silent.Card = card.AddHiddenShutter();
    });

    protected override void OnFrame()
    {
        var isWaiting = StaticData.masterClient is { IsCutOff: true } && MatchDirector.netClient is VorizaNetworkClient { State: < MatchState.MatchOver };
        _silence = isWaiting ? _silence + App.Clock.Delta : 0;
        if (Card.IsOpen == _silence > Patience) return;
        if (Card.IsOpen) Card.Hide();
        else Card.Show();
    }
}
