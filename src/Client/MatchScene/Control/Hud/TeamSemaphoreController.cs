using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The scoreboard of one side.</summary>
public sealed partial class TeamSemaphoreController : Component
{
    public UserSide MySide { get; set; }

    public RawImage? crestImage { get; set; }

    public void PullData() { }

    public void PrepForStats() { }

    public void AddXP(int xp) { }
}
