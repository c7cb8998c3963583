/*
 * Keeps a message at a player's position until it is hidden. Start puts it up with a way to go on,
 * and Update moves it along with him. With ShowsReach, Update also puts the tile manager's hover
 * on him whenever nobody has it. MessageHidden removes that hover and sets done, which keeps
 * Update from bringing it back.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>Says something about a player.</summary>
public sealed class ShowPlayerStep(PlayerManager pmgr, Camera cam, string message) : TutorialRunner.TutorialStep
{
    private static readonly Vector3 s_offset = new(0, 0.5f, 0);

    /// <summary>Also shows where he could go, as if the mouse were on him.</summary>
    public bool ShowsReach { get; init; }

    private Vector3 Target => pmgr.Feet + s_offset;

    private static TileManager Tiles => MatchDirector.Current.tileManager;

    public override bool Start(TutorialRunner runner)
    {
        runner.AllowsHovering = ShowsReach;
        runner.ShowWorldPositionPrompt(message, Target, cam, !OnlyRings(runner), OnlyRings(runner), allowNext: true);
        return true;
    }

    public override void Update(TutorialRunner runner)
    {
        runner.UpdateWorldPositionPrompt(Target, cam);
        if (!ShowsReach || done) return;
        // The user may point at somebody else.
        if (Tiles.HoveredPlayer == null) Tiles.ShowHoverFor(pmgr.PlayerInstance, specialMasks: false);
        // Set anew on each update, so he loses his mark while the hover is on somebody else.
        pmgr.Hovered = Tiles.HoveredPlayer == pmgr.PlayerInstance;
    }

    public override void MessageHidden(TutorialRunner runner)
    {
        if (ShowsReach) Tiles.KillHover();
        runner.AllowsHovering = false;
        done = true;
    }

    public override void Pulse(TutorialRunner runner) => runner.MessagePanel.PulseNext();
}
