using Zendria.Client.Services.Localisation;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Ui;

/// <summary>Tells on every screen that the backend doesn't answer: whoever waits for something knows why.</summary>
public sealed class ConnectionSign : Component
{
    private float _height;
    private bool _isShown;

    /// <summary>What is seen of it, hidden while all is well.</summary>
    public Shutter Sign => field ??= AddSign(Object, _height);

    /// <param name="height">Above the lower edge.</param>
    public static ConnectionSign Add(SceneObject canvas, float height) =>
        canvas.AddGroup("Connection").AddComponent<ConnectionSign>(sign => sign._height = height);

    private static Shutter AddSign(SceneObject parent, float height)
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
