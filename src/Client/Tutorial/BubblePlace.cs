namespace Zendria.Client.Tutorial;

/// <summary>Where a message stands that points at nothing.</summary>
public enum BubblePlace
{
    Middle,
    Above,
    Below,

    /// <summary>Right of the middle in a wide window; in a tall one at the lower edge, above the buttons there.</summary>
    Aside,
}
