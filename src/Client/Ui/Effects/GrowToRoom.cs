namespace Zendria.Client.Ui.Effects;

/// <summary>Shows an element larger where its parent has more room than it needs.</summary>
public sealed class GrowToRoom : Component
{
    /// <summary>What it needs.</summary>
    public Vector2 Size { get; set; }

    /// <summary>The scale that it keeps in too little room.</summary>
    public float Smallest { get; set; } = 1;

    // After the stacks.
    public override int Order => 1;

    protected override void OnAfterFrame()
    {
        var room = Need(Object.Parent).Rect.Rect.Size / Size;
        Transform.LocalScale = new Vector3(MathF.Max(Smallest, MathF.Min(room.X, room.Y)));
    }
}
