namespace Zendria.Client.FrontEnd.Portraits;

/// <summary>How somebody who is happy holds still for a photograph.</summary>
/// <param name="State">The movement, a state of his animator.</param>
/// <param name="Phase">The share of it that has been played.</param>
public sealed record Gesture(string State, float Phase)
{
    public static readonly Gesture
        Fist = new("Happy0", 0.2f), Aeroplane = new("Happy1", 0.48f), ArmsUp = new("Gag1", 0.36f), Wave = new("Gag4", 0.45f), Dance = new("Gag5", 0.4f);
}
