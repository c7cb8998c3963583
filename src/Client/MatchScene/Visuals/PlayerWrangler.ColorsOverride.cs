namespace Zendria.Client.MatchScene.Visuals;

public sealed partial class PlayerWrangler
{
    /// <summary>Replaces a side's kit colours when both sides look alike.</summary>
    public enum ColorsOverride
    {
        DontTouch = 0,
        ForceBlack = 1,
        ForceWhite = 2,
    }
}
