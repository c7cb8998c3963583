namespace Zendria.Client.FrontEnd.Divisions;

/// <summary>The rung in the middle of the screen is the largest; those above and below recede.</summary>
internal sealed class RungPose : Component
{
    private const float Shrinks = 0.2f, Fades = 0.12f, Reach = 0.32f;

    private CanvasGroup? _group;

    protected override void OnCreated() => _group = Object.AddComponent<CanvasGroup>();

    protected override void OnAfterFrame()
    {
        var middle = Need(Object.Parent).Rect;
        var aside = Math.Abs(middle.ToWorld(new Vector3(middle.Rect.Center, 0)).Y / App.Graphics.Height - DivisionsView.Middle) / Reach;
        var far = Theme.Motions.Smooth(aside);
        Transform.LocalScale = new Vector3(1 - Shrinks * far);
        _group?.Alpha = 1 - Fades * far;
    }
}
