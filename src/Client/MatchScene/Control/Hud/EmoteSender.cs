using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The picker of emote stickers.</summary>
public sealed partial class EmoteSender : Component
{
    public void Init() { }
}
