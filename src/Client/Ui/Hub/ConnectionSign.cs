using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Ui;

/// <summary>Tells on every screen that the backend doesn't answer: whoever waits for something knows why.</summary>
public sealed class ConnectionSign : Component
{
    private bool _isShown;

    private Shutter Sign { get => Need(field); set; }

    public static void Add(SceneObject canvas) => canvas.AddGroup("Connection").AddComponent<ConnectionSign>(static watch => watch.Sign = AddSign(watch.Object, 186));

    /// <summary>The sign alone, hidden.</summary>
    /// <param name="height">Above the lower edge.</param>
    public static Shutter AddSign(SceneObject parent, float height)
    {
        var text = LocMan.Get("GAME_CONNECTION_PROBLEMS");
        var sign = parent.AddPanel(text, Theme.Panels.Glass).Centered(Anchor.Bottom, 0, height, 400, 64).Object;
        sign.AddIcon(IconSet.Info).Centered(Anchor.Left, 12, 0, 44, 44);
        sign.AddLabel("Text", text, Theme.Texts.OnColor).Fill(60, 4, 16, 4);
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
