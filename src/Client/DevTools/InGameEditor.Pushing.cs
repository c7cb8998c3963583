using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Foundation.Bytes;

namespace Zendria.Client.DevTools;

// The scene's match goes to the server and to the other side, so that the next turn is played with it.
public sealed partial class InGameEditor
{
    /// <param name="complete">With rules and teams, not only what changes from turn to turn.</param>
    /// <returns>False when the match couldn't be played like that. Then nobody has got anything.</returns>
    public bool PushState(bool complete)
    {
        EngineLog.Info("Updated server state, pushing to clients...");
        var match = MatchDirector.match;
        var state = new ByteBuffer();
        if (complete) match.SerializeCompleteStateToBinary(state, true, true, true);
        else match.SerializeDynamicDataToBinary(state, true, true);
        if (!IsPlayable(state, complete)) return false;
        foreach (var copy in GameBootstrapper.MatchCopies.Where(copy => copy != match))
        {
            if (complete) copy.DeserializeCompleteStateFromBinary(state.Rewind());
            else copy.DeserializeDynamicDataFromBinary(state.Rewind());
        }
        if (complete) MakeRoomForPaths();
        dirty &= !complete;
        HandOverOrders();
        Scene.UpdateViewFromMatch(false);
        return true;
    }

    /// <summary>Loads the changing part of a match everywhere.</summary>
    /// <returns>False when it doesn't fit this match.</returns>
    public bool PushSavedState(ByteBuffer stateData)
    {
        if (!IsPlayable(stateData, complete: false)) return false;
        foreach (var copy in GameBootstrapper.MatchCopies) copy.DeserializeDynamicDataFromBinary(stateData.Rewind());
        HandOverOrders();
        Scene.UpdateViewFromMatch(false);
        _typePanel?.Refresh();
        ShowTiles();
        return true;
    }

    // Half a state would be worse than none, so it is first read into a match of its own.
    private static bool IsPlayable(ByteBuffer state, bool complete)
    {
        try
        {
            using var scope = new DefaultRulesScope();
            _ = complete ? new MatchSnapshot(state.Rewind()) : MatchSnapshot.FromDynamicStateOnly(state.Rewind(), MatchDirector.rules);
            return true;
        }
        catch (Exception e)
        {
            Notify("Error: " + e.Message);
            return false;
        }
    }

    // Larger masks have longer ways.
    private static void MakeRoomForPaths()
    {
        foreach (var copy in GameBootstrapper.MatchCopies)
        foreach (var player in PlayersOf(copy))
        {
            player.calcMaxSteps();
            player.CalculateActionSteps();
        }
    }

    // What a client submits is what it was told, not what its match says.
    private static void HandOverOrders()
    {
        foreach (var player in PlayersOf(MatchDirector.match))
        foreach (var client in new[] { GameBootstrapper.netClient, GameBootstrapper.otherClient })
            if (client != null && (int)client.Side == player.MatchTeamID) client.UpdateActionPreview(player);
    }

    private static IEnumerable<PlayerInstance> PlayersOf(MatchSnapshot match) =>
        from team in Enumerable.Range(0, 2)
        from player in Enumerable.Range(0, match.Rules.PlayerCount)
        select match.GetPlayer(team, player);
}
