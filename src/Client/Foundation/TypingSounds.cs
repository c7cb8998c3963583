namespace Zendria.Client.Foundation;

/// <summary>Whether a change of an input field's text clicks.</summary>
public static class TypingSounds
{
    public static bool Enabled { get; set; } = true;
}
