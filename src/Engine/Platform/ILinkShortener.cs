namespace Zendria.Engine.Platform;

/// <summary>Makes short links that open the app, or the page where one gets it.</summary>
public interface ILinkShortener
{
    /// <param name="link">With all that the app will be told.</param>
    /// <param name="guessable">A few letters only, for links that hold no secret.</param>
    Task<ShortLink> Shorten(Uri link, bool guessable);
}
