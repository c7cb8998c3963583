namespace Zendria.Client.FrontEnd.Arenas;

/// <summary>Fits a card into its place. In a carousel it is upright in the middle of the screen, and in a tall window largest there.</summary>
internal sealed class ArenaCardPose : Component
{
    private const float Shrinks = 0.14f, Tilts = 5;

    public bool Sways { get; set; }

    protected override void OnCreated() => Place();

    protected override void OnAfterFrame() => Place();

    private void Place()
    {
        if (Object.Parent is not { } place) return;
        var size = place.Rect.Rect.Width / ArenaCardLayout.Size.X;
        var aside = Sways ? Math.Clamp(place.Transform.ToWorld(new Vector3(place.Rect.Rect.Center, 0)).X / App.Graphics.Width - 0.5f, -1, 1) : 0;
        var loss = App.Graphics.IsWide ? 0 : Shrinks * Math.Min(1, Math.Abs(aside) * 1.3f);
        Transform.LocalScale = new Vector3(size * (1 - loss));
        Transform.LocalAngles = new Vector3(0, 0, -Tilts * aside);
    }
}
