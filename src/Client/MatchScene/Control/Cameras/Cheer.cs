using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>Players who show the camera how happy they are: they jump, laugh and shout, one after the other and again and again.</summary>
internal sealed class Cheer
{
    private const float Pause = 2.1f, MateDelay = 0.1f;

    private static readonly (string? Eyes, string? Mouth)[] s_faces = [("EyesLaughing", "MouthGrin"), (null, "MouthShout")];

    private float _untilNext;
    private int _count;

    /// <summary>A face takes time to paint.</summary>
    /// <param name="step">Counts from 0.</param>
    /// <returns>False after the last one.</returns>
    public static bool Prepare(PlayerManager[] team, int step)
    {
        if (step >= team.Length * s_faces.Length) return false;
        var (eyes, mouth) = s_faces[step % s_faces.Length];
        team[step / s_faces.Length].custController?.PrepareFace(eyes, mouth);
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
            var (eyes, mouth) = s_faces[(_count + i) % s_faces.Length];
            players[i].custController?.ShowFace(eyes, mouth);
        }
    }

    public static void End(IEnumerable<PlayerManager> players)
    {
        foreach (var player in players) player.custController?.ShowFace(null, null);
    }
}
