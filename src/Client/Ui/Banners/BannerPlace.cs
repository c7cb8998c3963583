namespace Zendria.Client.Ui;

/// <summary>Where a banner hangs.</summary>
/// <param name="Middle">Right of the upper edge's own.</param>
/// <param name="Width">In units, as its height.</param>
/// <param name="Height">A low one has only one line below its title.</param>
internal readonly record struct BannerPlace(float Middle, float Width, float Height)
{
    private const float Usual = 660, Tall = 124, Margin = 24;

    /// <summary>What the way back takes of a tall screen's upper edge.</summary>
    private const float BackWidth = 86;

    public bool IsLow => Height < Tall;

    public static BannerPlace InTallWindow(bool leavesBack)
    {
        var back = leavesBack ? BackWidth : 0;
        return new(back / 2, Usual - back, Tall);
    }

    /// <summary>As high as a screen's heading: the buttons begin below it.</summary>
    /// <param name="isAside">Right of the middle.</param>
    public static BannerPlace InHeading(bool isAside) => isAside ? new(Usual / 2, Usual, 88) : new(0, 760, 88);

    /// <summary>Right of a match's boards, or left of them.</summary>
    /// <param name="boards">How far they reach from the middle.</param>
    /// <param name="edge">How far the window does.</param>
    public static BannerPlace Beside(float boards, float edge, bool isLeft)
    {
        var width = Math.Min(Usual, edge - boards - 2 * Margin);
        var middle = boards + Margin + width / 2;
        return new(isLeft ? -middle : middle, width, Tall);
    }
}
