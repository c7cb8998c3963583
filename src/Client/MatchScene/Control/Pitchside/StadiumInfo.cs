using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control.Pitchside;

/// <summary>How a stadium sounds. It lies on the root object "StadiumInfoObject"; anything may be missing.</summary>
public sealed partial class StadiumInfo : Component
{
    public const string ObjectName = "StadiumInfoObject";

    public FieldMaterial fieldMaterial { get; set; }

    public CrowdSize crowdSize { get; set; }

    public AudioSource? environmentAmbiance { get; set; }

    /// <summary>Loops, one for each level of the crowd's excitement.</summary>
    public IReadOnlyList<AudioSource> crowdAmbianceSource { get; set; } = [];

    public IReadOnlyList<AudioSource> crowdCheerSources { get; set; } = [];

    public IReadOnlyList<AudioClip> groundFootsteps { get; set; } = [];

    public IReadOnlyList<AudioClip> groundBallBounce { get; set; } = [];

    public AudioClip? crowdReactionLob { get; set; }

    public AudioClip? crowdReactionIntercept { get; set; }

    public AudioClip? crowdReactionGoalkeeperSave { get; set; }

    public AudioClip? crowdReactionGoal { get; set; }

    public AudioClip? crowdReactionWin { get; set; }

    public AudioClip? crowdReactionLose { get; set; }

    /// <returns>None for a scene that was built without.</returns>
    public static StadiumInfo? FindIn(Scene scene)
    {
        var stadium = scene.FindPath("/" + ObjectName)?.GetComponent<StadiumInfo>();
        if (stadium == null) EngineLog.Error("Couldn't find StadiumInfo object!");
        else EngineLog.Info("Stadium info found.");
        return stadium;
    }

    /// <summary>Plays a reaction over the crowd's loops, if the stadium has a source for it.</summary>
    public void React(AudioClip? clip)
    {
        if (crowdCheerSources.Count > 0) crowdCheerSources[0].PlayOnce(clip);
    }
}
