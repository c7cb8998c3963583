namespace Zendria.Client.MatchScene.Control;

/// <summary>A team's colours, and one that is readable on the first of them.</summary>
public readonly record struct TeamColors(Color Primary, Color Secondary, Color Contrast);
