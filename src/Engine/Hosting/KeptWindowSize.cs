using Zendria.Engine.Storage;

namespace Zendria.Engine.Hosting;

/// <summary>How large the window is when nothing stretches it, and whether it fills the screen. Both are as the user left them.</summary>
internal readonly record struct KeptWindowSize(int Width, int Height, bool IsMaximized)
{
    public const int LeastWidth = 270, LeastHeight = 480;

    private const string Key = "window";

    /// <summary>As it was kept; without a size if it wasn't.</summary>
    public static KeptWindowSize Load(PrefStore prefs)
    {
        var words = prefs.Get(Key).Split(' ');
        var isMaximized = words is [_, _, "maximized"];
        return words.Length > 1 && int.TryParse(words[0], out var width) && int.TryParse(words[1], out var height)
            ? new(width, height, isMaximized)
            : new(0, 0, isMaximized);
    }

    /// <summary>The same if the screen has room for it, else the usual one.</summary>
    /// <param name="width">What the screen has room for.</param>
    /// <param name="height">What the screen has room for, too.</param>
    /// <param name="isWide">Whether the usual window is as wide as the screen suggests.</param>
    public KeptWindowSize Fit(int width, int height, bool isWide)
    {
        if (Width >= LeastWidth && Width <= width && Height >= LeastHeight && Height <= height) return this;
        var ratio = isWide && width > height ? 16.0 / 9 : 9.0 / 16;
        // Some desktops let a window that takes four fifths of the room fill it.
        var usualHeight = Math.Min(height * 0.85, width * 0.9 / ratio);
        return this with { Width = (int)(usualHeight * ratio), Height = (int)usualHeight };
    }

    public void Save(PrefStore prefs) => prefs.Set(Key, FormattableString.Invariant($"{Width} {Height}{(IsMaximized ? " maximized" : "")}"));
}
