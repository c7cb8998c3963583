namespace Zendria.Client.FrontEnd.Portraits;

/// <summary>The photographs of one squad player. Of somebody who is happy there is only that of the whole man, with room for his arms.</summary>
public sealed class PlayerPortrait
{
    internal PlayerPortrait(TeamPlayer player, bool isHappy = false)
    {
        Player = new WeakReference<TeamPlayer>(player);
        Whole = isHappy ? new CameraTexture(HappySize, HappySize) : new CameraTexture(320, 448);
        (Headshot, FullBody) = (new Sprite(Close), new Sprite(Whole));
    }

    /// <summary>Width and height of the photograph of somebody who is happy.</summary>
    public const int HappySize = 768;

    public Sprite Headshot { get; }

    public Sprite FullBody { get; }

    /// <summary>There is something to see. It may still show an earlier kit, until the next photograph.</summary>
    public bool IsTaken => Whole.Version > 0;

    internal bool ShowsOldKit => KitOnFilm.Length > 0 && Kit != KitOnFilm;

    internal CameraTexture Close { get; } = new(256, 256);

    /// <summary>The last one to be taken.</summary>
    internal CameraTexture Whole { get; }

    internal WeakReference<TeamPlayer> Player { get; }

    internal Gesture? Gesture { get; set; }

    /// <summary>What he looked like, or will when it is his turn.</summary>
    internal string Look { get; set; } = "";

    /// <summary>What his team wears, and what it wore when he was photographed.</summary>
    internal string Kit { get; set; } = "";

    internal string KitOnFilm { get; set; } = "";
}
