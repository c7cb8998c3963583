using Zendria.Client.Services.Localisation;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.Ui;

/// <summary>A search goes on while the server is away. Whoever waits for an opponent reads that nobody can come.</summary>
public sealed class SilentSearch : Component
{
    private bool _isShown;

    // Scenes are built before there are texts.
    private Shutter Card => field ??= AddCard();

    public static void Add(SceneObject canvas) => canvas.AddGroup("Silent search").AddComponent<SilentSearch>();

    private Shutter AddCard()
    {
        // Between the headings and the box or caption that tells of the search.
        var card = Object.AddPanel("Card", Theme.Panels.Glass).Centered(Anchor.Top, 0, -210, 660, 104);
        card.CatchesPointer = false;
        card.Object.AddLabel("Text", "", Theme.Texts.OnColor).Fill(24, 8, 24, 8)
            .Object.AddComponent<LocalizedText>(static text => text.LocalizationTag = "MATCHMAKING_SILENT");
        var shutter = card.Object.AddShutter(speed: 5);
        card.Object.SetActive(false);
        return shutter;
    }

    protected override void OnFrame()
    {
        var isWaiting = StaticData.masterClient is { IsCutOff: true, MatchmakingActive: true };
        if (isWaiting == _isShown) return;
        _isShown = isWaiting;
        if (isWaiting) Card.Show();
        else Card.Hide();
    }
}
