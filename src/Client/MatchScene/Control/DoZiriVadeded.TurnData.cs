using Zendria.Core.Model;
using Zendria.Core.Simulation;

namespace Zendria.Client.MatchScene.Control;

// The turn that is played back, for everybody who shows a part of it. None before the first turn.
public sealed partial class DoZiriVadeded
{
    public static PlayerTimeline? GetTimeline(PlayerInstance player) =>
        Instance?.currentAnim?.PlayerLines[player.MatchTeamID][player.MatchPlayerID];

    public static PlayerTimeSlice? GetPlayerTimeslice(PlayerInstance? player) =>
        player != null && Instance is { } scene ? GetTimeline(player)?[scene.turnVis] : null;

    public static BallTimeline? GetBallTimeline() => Instance?.currentAnim?.BallLine;

    public static BallTimeSlice? GetBallTimeslice() => Instance is { } scene ? GetBallTimeline()?[scene.turnVis] : null;
}
