/*
 * Holds the interface's sound clips as a set that is looked up once, when Shipped is first read,
 * and shared from then on.
 */
using Zendria.Engine.Audio;

namespace Zendria.Client.Ui;

/// <summary>The hub's clips. Any may be missing.</summary>
public sealed record InterfaceSounds
{
    /// <summary>
    /// Lazy runs this once, even if several threads ask together, so a clip that isn't found then
    /// stays null for the rest of the run.
    /// </summary>
    private static readonly Lazy<InterfaceSounds> s_shipped = new(static () => new InterfaceSounds
    {
        Click = Find("tap"),
        Hover = Find("hover"),
        PopupOpen = Find("popup"),
        PopupClose = Find("popup-close"),
        Message = Find("message"),
        Type = Find("type"),
        SubmenuOpen = Find("open"),
        SubmenuClose = Find("close"),
    });

    /// <summary>The game's own.</summary>
    public static InterfaceSounds Shipped => s_shipped.Value;

    public AudioClip? Click { get; init; }

    public AudioClip? Hover { get; init; }

    public AudioClip? PopupOpen { get; init; }

    public AudioClip? PopupClose { get; init; }

    public AudioClip? Message { get; init; }

    public AudioClip? Type { get; init; }

    /// <summary>To a deeper layer of screens.</summary>
    public AudioClip? SubmenuOpen { get; init; }

    public AudioClip? SubmenuClose { get; init; }

    private static AudioClip? Find(string name) => DataWrangler.GetSound($"Sounds/{name}");
}
