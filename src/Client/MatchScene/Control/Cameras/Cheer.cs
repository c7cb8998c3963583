using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>Players who show the camera how happy they are: they jump and laugh, one after the other and again and again.</summary>
internal sealed class Cheer
{
    private const float Pause = 2.1f, MateDelay = 0.1f;

    // From afar, open eyes over an open mouth look angry.
    private const string Eyes = "EyesLaughing";

    private static readonly string[] s_mouths = ["MouthGrin", "MouthSmile"];

    private float _untilNext;
    private int _count;

    /// <summary>A face takes time to paint.</summary>
    /// <param name="step">Counts from 0.</param>
    /// <returns>False after the last one.</returns>
    public static bool Prepare(PlayerManager[] team, int step)
    {
        if (step >= team.Length * s_mouths.Length) return false;
        team[step / s_mouths.Length].custController?.PrepareFace(Eyes, s_mouths[step % s_mouths.Length]);
        return true;
    }

    public void Begin() => (_untilNext, _count) = (0, 0);

    public void Advance(IReadOnlyList<PlayerManager> players, float seconds)
    {
        if ((_untilNext -= seconds) > 0) return;
        _untilNext = Pause;
        _count++;
        for (var i = 0; i < players.Count; i++)
        {
            players[i].JumpForJoy(MateDelay * i);
            players[i].custController?.PlayHappy(_count + i - players[i].MatchPlayerID + 20);
            players[i].custController?.ShowFace(Eyes, s_mouths[(_count + i) % s_mouths.Length]);
        }
    }

    public static void End(IEnumerable<PlayerManager> players)
    {
        foreach (var player in players) player.custController?.ShowFace(null, null);
    }
}
