namespace Zendria.Engine.Ui;

/// <summary>Fades everything at and below its object, and can take it out of the player's reach.</summary>
public sealed class CanvasGroup : Component
{
    /// <summary>Multiplies with the groups above; above 1 counts as 1.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>False disables all controls inside.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>False lets the pointer through, as everything does that has faded out.</summary>
    public bool CatchesPointer { get; set; } = true;

    internal void Apply(DrawContext context)
    {
        context.Alpha *= Math.Clamp(Alpha, 0, 1);
        context.Interactable &= Interactable;
    }
}
