namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>A camera shot: from its own pose to that of its target. The order of the parents is that of the shots.</summary>
public sealed class CameraMarker : Component, IComparable<CameraMarker>
{
    /// <summary>Stands still; a sequence ends here.</summary>
    public bool solo { get; set; }

    /// <summary>Seconds.</summary>
    public float time { get; set; }

    public bool smoothStep { get; set; }

    public float startFOV { get; set; } = 60;

    public float endFOV { get; set; } = 60;

    public bool Intro { get; set; }

    /// <summary>Only for wide windows, or only for tall ones; otherwise for both.</summary>
    public bool? IsForWide { get; set; }

    public bool Outro { get; set; }

    public bool HomeGoal { get; set; }

    public bool AwayGoal { get; set; }

    public bool HomeHero { get; set; }

    public bool AwayHero { get; set; }

    public SceneObject? target { get; set; }

    public int Ordinal => Object.Parent?.SiblingIndex ?? 0;

    public int CompareTo(CameraMarker? other) => Ordinal - (other?.Ordinal ?? 0);
}
