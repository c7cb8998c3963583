namespace Zendria.Client.FrontEnd.Divisions;

/// <summary>
/// The rung in the middle of the screen is the largest; those above and below recede. Across a wide window they are
/// steps of one size, which climb from the lower left to the upper right.
/// </summary>
internal sealed class RungPose : Component
{
    private const float Shrinks = 0.2f, Fades = 0.12f, Reach = 0.32f;

    /// <summary>Of a wide ladder.</summary>
    private const float StepWidth = 0.31f;

    private CanvasGroup? _group;

    protected override void OnCreated() => _group = Object.AddComponent<CanvasGroup>();

    protected override void OnAfterFrame()
    {
        var row = Need(Object.Parent).Rect;
        var way = row.ToWorld(new Vector3(row.Rect.Center, 0)).Y / App.Graphics.Height - DivisionsView.Middle;
        var far = App.Graphics.IsWide ? 0 : Theme.Motions.Smooth(Math.Abs(way) / Reach);
        Transform.LocalScale = new Vector3(1 - Shrinks * far);
        _group?.Alpha = 1 - Fades * far;
        if (App.Graphics.IsWide) Climb(row.Rect.Size, way * App.Graphics.Height / row.Scale.Y);
        else Object.Rect.Stretch();
    }

    private void Climb(Vector2 row, float up)
    {
        var width = StepWidth * row.X;
        Object.Centered(Anchor.Center, up / row.Y * width, 0, width, row.Y);
    }
}
