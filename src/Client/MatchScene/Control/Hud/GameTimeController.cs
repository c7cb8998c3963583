using Zendria.Client.Ui;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The match clock.</summary>
public sealed partial class GameTimeController : Component
{
    public Choreographer? gameTimeChoreo { get; set; }
}
