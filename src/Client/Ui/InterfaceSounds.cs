using Zendria.Engine.Audio;

namespace Zendria.Client.Ui;

/// <summary>The hub's clips. Any may be missing.</summary>
public sealed record InterfaceSounds
{
    public AudioClip? Click { get; init; }

    public AudioClip? Hover { get; init; }

    public AudioClip? PopupOpen { get; init; }

    public AudioClip? PopupClose { get; init; }

    public AudioClip? Message { get; init; }

    public AudioClip? Type { get; init; }

    /// <summary>To a deeper layer of screens.</summary>
    public AudioClip? SubmenuOpen { get; init; }

    public AudioClip? SubmenuClose { get; init; }
}
