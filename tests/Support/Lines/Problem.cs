namespace Zendria.Support.Lines;

/// <summary>Something that no line excuses.</summary>
/// <param name="Seconds">When it has come to light.</param>
/// <param name="Text">Names what was broken.</param>
public sealed record Problem(double Seconds, string Text);
