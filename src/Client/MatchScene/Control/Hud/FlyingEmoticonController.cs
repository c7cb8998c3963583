using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>Plays one received sticker, and then ends its object.</summary>
public sealed partial class FlyingEmoticonController : Component
{
    public RuntimeStickers.LoadedSticker? mySticker { get; set; }

    public RawImage? myIcon { get; set; }

    public Label? myText { get; set; }
}
