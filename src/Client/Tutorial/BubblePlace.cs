namespace Zendria.Client.Tutorial;

/// <summary>Where a message stands that points at nothing.</summary>
public enum BubblePlace
{
    Middle,
    Above,
    Below,
}
