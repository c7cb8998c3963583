namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>
/// Shows boards and panels larger in a wide window, where they have room: as far as all that stands at its lower edge fits there in one row.
/// </summary>
internal sealed class HudGrowth : Component
{
    private const float MostScale = 1.25f, RowWidth = 1640;

    // Before stacks lay what has changed.
    public override int Order => -1;

    public static float ScaleIn(Vector2 window) =>
        window.X > window.Y ? Math.Min(MostScale, Canvas.DesignSize.Y * window.X / window.Y / RowWidth) : 1;

    protected override void OnCreated() => Fit();

    protected override void OnAfterFrame() => Fit();

    private void Fit()
    {
        var scale = ScaleIn(App.Graphics.Size);
        (Object.Rect.AnchorMin, Object.Rect.AnchorMax) = (new Vector2(0.5f - 0.5f / scale), new Vector2(0.5f + 0.5f / scale));
        Transform.LocalScale = new Vector3(scale);
    }
}
