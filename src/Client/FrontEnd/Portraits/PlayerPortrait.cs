namespace Zendria.Client.FrontEnd.Portraits;

/// <summary>The photographs of one squad player.</summary>
public sealed class PlayerPortrait
{
    internal PlayerPortrait(TeamPlayer player)
    {
        Player = new WeakReference<TeamPlayer>(player);
        (Headshot, FullBody) = (new Sprite(Close), new Sprite(Whole));
    }

    public Sprite Headshot { get; }

    public Sprite FullBody { get; }

    /// <summary>There is something to see. It may still show an earlier kit, until the next photograph.</summary>
    public bool IsTaken => Close.Version > 0 && Whole.Version > 0;

    internal CameraTexture Close { get; } = new(256, 256);

    internal CameraTexture Whole { get; } = new(320, 448);

    internal WeakReference<TeamPlayer> Player { get; }

    /// <summary>What he looked like, or will when it is his turn.</summary>
    internal string Look { get; set; } = "";
}
