/*
 * Puts the components that select, spawn and spread players on the root, and hands the match
 * director what it needs to reach them.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Planning;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>The spawner, and the place for the players that it makes.</summary>
public static class PlayersLayout
{
    public static void Build(SceneObject root, MatchDirector match)
    {
        // Comes before the wrangler, whose init looks for it here and would otherwise add another.
        match.playerSelection = root.AddComponent<PlayerSelectionManager>();
        match.playerWrangler = root.AddComponent<PlayerWrangler>();
        match.objPlayersContainer = root.AddChild("Players");
        root.AddComponent<ElbowRoom>(room => room.Wrangler = match.playerWrangler);
    }
}
