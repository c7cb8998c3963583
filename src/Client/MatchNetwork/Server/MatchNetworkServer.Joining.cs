/*
 * Decides who gets a place in the match and starts it once both sides are taken. Connect passes a
 * request on to ConnectSpectator or ConnectPlayer, depending on its side. A player is bound to the
 * squad that the host has prepared or else to the one he brings, and Bind makes him the home or
 * away client and confirms him with the referee. TryStartMatch then hands both squads and the
 * starting state to the referee.
 */
using Newtonsoft.Json.Linq;
using Zendria.Core.Referee;

namespace Zendria.Client.MatchNetwork.Server;

public sealed partial class MatchNetworkServer
{
    /// <summary>What the host lets each side play with, whatever the client brings.</summary>
    private readonly Squad?[] _preparedSquads = new Squad?[2];

    /// <summary>Lets whoever connects as this side play with this team.</summary>
    public void setHomeTeam(UserTeam team, TeamFormation formation) => _preparedSquads[0] = new Squad(team, formation);

    /// <inheritdoc cref="setHomeTeam"/>
    public void setAwayTeam(UserTeam team, TeamFormation formation) => _preparedSquads[1] = new Squad(team, formation);

    private JObject Connect(ClientInfo sender, JObject message)
    {
        var side = message.StrOrEmpty("side");
        // Taken over before the place is decided, so even a refused client keeps the name and gid
        // he sent. Only teamID and spectator make him admitted.
        sender.username = message.StrOrEmpty("username");
        sender.gid = message.StrOrEmpty("gid");
        return side switch
        {
            // Nobody holds two places.
            _ when sender.IsAdmitted => RefuseSide(side),
            "-1" => ConnectSpectator(sender, message),
            "0" or "1" => ConnectPlayer(sender, message, side),
            _ => RefuseSideText(side),
        };
    }

    private JObject RefuseSideText(string side)
    {
        var fault = $"Connection side must be 'home' or 'away', got '{side}'";
        log(fault);
        Raise(ServerEventType.ClientRejected, "error");
        return ConnectionError(fault);
    }

    /// <summary>
    /// Serves two cases: somebody else holds the side, or the sender already has a place and asks
    /// for another.
    /// </summary>
    private JObject RefuseSide(string side)
    {
        log($"We already have {side} team, rejecting");
        Raise(ServerEventType.ClientRejected, side);
        return ConnectionError($"{side} slot already taken.");
    }

    private JObject ConnectSpectator(ClientInfo sender, JObject message)
    {
        // The limit comes before the password. With MaxSpectators at 2 the third spectator is
        // turned away, with 0 the first.
        if (_activeSpectators >= _settings.MaxSpectators)
        {
            Raise(ServerEventType.ClientTeamRejected, "-1");
            return ConnectionError("Too many spectators.");
        }

        if (!KnowsPassword(message, _settings.SpectatePassword)) return ConnectionError("Password rejected");
        log("Accepted team a spectator.");
        _activeSpectators++;
        sender.spectator = true;

        // Before the start there is nothing to show; the start itself brings the whole match.
        if (CurrentMatch != null)
        {
            // Two messages are queued: this one brings the steps of the last turn, if there is
            // one, and the next is marked as a resync. Both reach him after the acceptance below,
            // which is written at once.
            sender.EnqueueMessage(SpectatorSnapshot(sender));
            resyncClientComplete(sender);
        }

        return Reply("connection-response", "ok", "Accepted as spectator.");
    }

    private JObject ConnectPlayer(ClientInfo sender, JObject message, string side)
    {
        var team = side == "0" ? 0 : 1;
        // Checked before the place, so a wrong password gets the same answer whether the side is
        // free or taken.
        if (!KnowsPassword(message, _settings.JoinPassword)) return ConnectionError("Password rejected");
        if ((team == 0 ? HomeClient : AwayClient) != null) return RefuseSide(side);
        // The host's squad counts only while there is no match. Whoever takes a free side later
        // has to bring a squad in his message.
        if (CurrentMatch == null && _preparedSquads[team] is { } prepared)
        {
            Bind(sender, team, prepared);
            return Reply("connection-response", "ok", $"Accepted as {side} team.");
        }

        // A failure here gives the answer "invalid" with the text of the exception. The connection
        // stays open, so the client can send another squad.
        try
        {
            return ConnectWithOwnSquad(sender, message, side, team);
        }
        catch (Exception e)
        {
            log($"{e.Message}\n{e.StackTrace}");
            Raise(ServerEventType.ClientTeamRejected, side);
            var reply = Reply("connection-response", "invalid", e.Message);
            reply["entity"] = "team";
            return reply;
        }
    }

    private JObject ConnectWithOwnSquad(ClientInfo sender, JObject message, string side, int team)
    {
        // Read before Bind: a squad that can't be read throws here and leaves the side free.
        var squad = Squad.Read(_rules, message);
        Bind(sender, team, squad);
        log($"Accepted team '{squad.Team.Name}' as {side} team.");
        return Reply("connection-response", "ok", $"{squad.Team.Name} accepted as {side} team.");
    }

    /// <summary>
    /// Callers make sure that the side is free, since an earlier holder would be replaced without
    /// notice. Setting teamID is what admits the client: from then on he gets broadcasts, and
    /// syncedState reads his side from the referee.
    /// </summary>
    private void Bind(ClientInfo client, int team, Squad squad)
    {
        client.teamID = team;
        client.Squad = squad;
        (HomeClient, AwayClient) = team == 0 ? (client, AwayClient) : (HomeClient, client);

        // Whoever is here is ready to begin.
        _referee.Confirm(team, MatchState.NotStarted);
        Raise(ServerEventType.ClientTeamValidated, team.ToString());
    }

    private static JObject ConnectionError(string text) => Reply("connection-response", "error", text);

    /// <summary>
    /// The message holds a salt and a hash over password and salt. The hash is computed again from
    /// the server's password, so the client never has to send the password itself.
    /// </summary>
    private bool KnowsPassword(JObject message, string password)
    {
        // The join password switches the protection on, for spectators too.
        if (_settings.JoinPassword.Length == 0
            || JoinPassword.Verify(password, message.StrOrEmpty("pass-hash"), message.StrOrEmpty("pass-salt")))
        {
            return true;
        }

        log("Password rejected!");
        return false;
    }

    private void TryStartMatch()
    {
        // Does nothing while a side is empty. FreeSide empties a side again when its player
        // leaves, so both have to be here at the same moment.
        if (HomeClient?.Squad is not { } home || AwayClient?.Squad is not { } away) return;
        try
        {
            log("Starting the match, both clients are here");
            // These two tests only choose what is logged; the referee gets the starting state as
            // it is. With both a static and a dynamic part, both lines appear.
            if (StartingState is { Static: not null } or { StaticBinary: not null }) log("Loading starting STATIC snapshot...");
            if (StartingState is { Dynamic: not null } or { DynamicBinary: not null }) log("Loading starting DYNAMIC snapshot...");
            _referee.Prepare(home, away, TempStadiums.Draw(), StartingState);
        }
        catch (Exception e)
        {
            // What can't start now never will.
            log($"The match can't start: {e.Message}\n{e.StackTrace}");
            stopServer();
        }
    }
}
