using Zendria.Engine.Storage;

namespace Zendria.Engine.Hosting;

/// <summary>How large the window is when nothing stretches it, and whether it fills the screen. Both are as the user left them.</summary>
internal readonly record struct WindowShape(int Width, int Height, bool IsMaximized)
{
    public const int LeastWidth = 270, LeastHeight = 480;

    private const string Key = "window";

    /// <param name="prefs">Where it was kept.</param>
    /// <param name="width">What the screen has room for.</param>
    /// <param name="height">What the screen has room for, too.</param>
    /// <param name="isWide">Whether the first window is as wide as the screen suggests.</param>
    public static WindowShape Load(PrefStore prefs, int width, int height, bool isWide)
    {
        var words = prefs.Get(Key).Split(' ');
        var ratio = isWide && width > height ? 16.0 / 9 : 9.0 / 16;
        var usualHeight = Math.Min(height * 0.88, width * 0.9 / ratio);
        var usual = new WindowShape((int)(usualHeight * ratio), (int)usualHeight, words is [_, _, "maximized"]);
        return words.Length > 1 && int.TryParse(words[0], out var x) && int.TryParse(words[1], out var y) && x >= LeastWidth && x <= width && y >= LeastHeight && y <= height
            ? usual with { Width = x, Height = y }
            : usual;
    }

    public void Save(PrefStore prefs) => prefs.Set(Key, FormattableString.Invariant($"{Width} {Height}{(IsMaximized ? " maximized" : "")}"));
}
