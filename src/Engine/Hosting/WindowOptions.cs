using Zendria.Engine.Time;

namespace Zendria.Engine.Hosting;

public sealed record WindowOptions(string Title)
{
    /// <summary>Inner size in pixels; left out, the window takes what fits the screen well.</summary>
    public (int Width, int Height)? Size { get; init; }

    /// <summary>Without a size, the first window is wide where the screen is. Otherwise it is tall.</summary>
    public bool IsWide { get; init; }

    /// <summary>Where the user's files stay; left out, a folder named after the title among the user's own data.</summary>
    public string? DataFolder { get; init; }

    /// <summary>File of a picture that fills the window until the first scene is there.</summary>
    public string? OpeningPicture { get; init; }

    /// <summary>File of the picture that stands for the window, where the system shows one.</summary>
    public string? Icon { get; init; }

    /// <summary>Draws the flat layers without the graphics card, as where it can't.</summary>
    public bool FlatInMemory { get; init; }

    /// <summary>Tells the user that no window can be opened, and the system's reason. Then the process ends.</summary>
    public Action<string?>? TellFailure { get; init; }

    /// <summary>Draws into memory, without a sound, for pictures that nobody waits for at the screen. Only Linux can; elsewhere a window opens.</summary>
    public bool IsUnseen { get; init; }

    /// <summary>With a <see cref="ManualTime"/> nothing waits for the next step, and the same scene gives the same pictures.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;
}
