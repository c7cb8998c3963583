namespace Zendria.Client.MatchScene.Visuals.Players;

public sealed partial class PlayerWrangler
{
    /// <summary>What replaces a side's kit colours when both kits look alike.</summary>
    public enum ColorsOverride
    {
        DontTouch = 0,
        ForceBlack = 1,
        ForceWhite = 2,
    }
}
