using Zendria.Client.Services.Localisation;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Ui;

/// <summary>Tells on every screen that the backend doesn't answer: whoever waits for something knows why.</summary>
public sealed class ConnectionSign : Component
{
    private bool _isShown;

    private Shutter Sign => field ??= AddSign(Object, 186);

    public static void Add(SceneObject canvas) => canvas.AddGroup("Connection").AddComponent<ConnectionSign>();

    /// <summary>The sign alone, hidden.</summary>
    /// <param name="height">Above the lower edge.</param>
    public static Shutter AddSign(SceneObject parent, float height)
    {
        var sign = parent.AddPanel("Sign", Theme.Panels.Glass).Centered(Anchor.Bottom, 0, height, 400, 64).Object;
        sign.AddIcon(IconSet.Info).Centered(Anchor.Left, 12, 0, 44, 44);
        sign.AddLabel("Text", "", Theme.Texts.OnColor).Fill(60, 4, 16, 4).Object
            .AddComponent<LocalizedText>(static text => text.LocalizationTag = "GAME_CONNECTION_PROBLEMS");
        var shutter = sign.AddShutter(speed: 5);
        sign.SetActive(false);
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
