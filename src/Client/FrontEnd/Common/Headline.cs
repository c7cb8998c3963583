namespace Zendria.Client.FrontEnd.Common;

/// <summary>What a screen celebrates: on a ribbon, or in large letters across a wide window, where a ribbon looks like a button.</summary>
internal static class Headline
{
    /// <param name="place">What it fills.</param>
    /// <param name="size">Of the letters on the ribbon.</param>
    /// <param name="wideSize">Of those without it.</param>
    public static Label AddHeadline(this SceneObject place, float size, float wideSize)
    {
        var ribbon = place.AddPanel("Ribbon", Theme.Panels.Ribbon).Object;
        var text = place.AddLabel("Text", "", Theme.Texts.Title).Fill(24, 8, 24, 14);
        place.WhenTurned(isWide =>
        {
            ribbon.SetActive(!isWide);
            text.Style = Theme.Texts.Title with { Size = isWide ? wideSize : size, MostLines = 1, Smallest = 28 };
            if (isWide) text.Color = Theme.Colors.Sun;
        });
        return text;
    }
}
