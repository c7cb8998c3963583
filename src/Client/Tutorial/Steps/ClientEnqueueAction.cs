using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.Tutorial.Steps;

/// <summary>Tells one of the bot's players what to do in this turn.</summary>
/// <param name="client">The bot's.</param>
/// <param name="playerID">Among the bot's own players.</param>
/// <param name="posX">Column of the tile to run or kick to.</param>
/// <param name="posY">Its row.</param>
/// <param name="kick">Instead of running.</param>
public sealed class ClientEnqueueAction(GenericNetworkClient client, int playerID, int posX, int posY, bool kick) : TutorialRunner.TutorialStep
{
    public override bool Start(TutorialRunner runner)
    {
        if (client.SubmittedThisTurn) EngineLog.Error($"AI can't enqueue turn, already submitted! {client.CurrentStateStatus}");
        else if (client.CurrentMatch?.GetPlayer(client.IsHome ? 0 : 1, playerID) is { } player) Tell(player);
        return done = true;
    }

    private void Tell(PlayerInstance player)
    {
        var isTaken = kick ? player.EnqueueKickTo(posX, posY) : player.EnqueueMoveTo(posX, posY);
        if (!isTaken) EngineLog.Error($"Player {player.MatchCode} can't get to {posX}, {posY}");
        client.UpdateActionPreview(player);
        EngineLog.Info($"Tutorial AI player action #{playerID} : {player.Action}");
    }
}
