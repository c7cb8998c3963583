using Zendria.Client.Services.Localisation;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.Ui;

/// <summary>Tells on every screen that the backend doesn't answer: whoever waits for something knows why.</summary>
public sealed class ConnectionSign : Component
{
    private static readonly TextStyle s_text = Theme.Texts.OnColor with { Color = Theme.Colors.Sun }, s_small = s_text with { Size = 19 };

    private bool _isShown;

    /// <summary>What is seen of it, hidden while all is well.</summary>
    public Shutter Sign => field ??= AddSign();

    public static ConnectionSign Add(SceneObject canvas) => canvas.AddGroup("Connection").AddComponent<ConnectionSign>();

    private Shutter AddSign()
    {
        var sign = Object.AddPanel("Sign", Theme.Panels.Glass);
        sign.CatchesPointer = false;
        var text = sign.Object.AddLabel("Text", "", Theme.Texts.OnColor);
        text.Object.AddComponent<LocalizedText>(static text => text.LocalizationTag = "GAME_CONNECTION_PROBLEMS");
        // It hangs from the upper edge, where nobody presses anything.
        Object.WhenTurned(isWide =>
        {
            // Beside the club's card and a match's boards, which reach higher than any heading.
            if (isWide) sign.Centered(Anchor.Top, -636, 8, 320, 40);
            else sign.Centered(Anchor.Top, 0, 8, 300, 32);
            text.Fill(8, 2, 8, 10).Style = isWide ? s_text : s_small;
        });
        var shutter = sign.Object.AddShutter(speed: 5);
        sign.Object.SetActive(false);
        return shutter;
    }

    protected override void OnFrame()
    {
        var isCutOff = StaticData.masterClient is { IsCutOff: true };
        if (isCutOff == _isShown) return;
        _isShown = isCutOff;
        if (isCutOff) Sign.Show();
        else Sign.Hide();
    }
}
