namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>Where somebody or something is at one moment of a turn.</summary>
public abstract class TurnKey
{
    /// <summary>In steps.</summary>
    public float t { get; set; }

    /// <summary>A ball's height is that of its flight.</summary>
    public Vector3 position { get; set; }

    /// <summary>The step that the key stands for, or -1.</summary>
    public int trStep { get; set; } = -1;

    /// <summary>Its place in the line.</summary>
    public int id { get; set; } = -1;
}
